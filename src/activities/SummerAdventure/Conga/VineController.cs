using static Mobbi.SummerAdventure.CongaAnimal;

namespace Mobbi.SummerAdventure;

/// <summary>Component that keeps track of the animals that dance on the vine, and positions the photographer's cameras.</summary>
sealed class VineController : Component
{
    /// <summary>Attach points of the vine, from left to right.</summary>
    public List<VineAttachPoint> attachPoints = [];

    /// <summary>Camera for the photographer's wide shot, which shows the whole scene.</summary>
    public Transform camera1 = null!;

    /// <summary>
    /// Camera for the photographer's close-up of the left part of the vine. While the vine is empty, it shows the same view as
    /// <see cref="camera1"/>.
    /// </summary>
    public Transform camera2 = null!;

    /// <summary>
    /// Camera for the photographer's close-up of the right part of the vine. While the vine is empty, it shows the same view as
    /// <see cref="camera1"/>.
    /// </summary>
    public Transform camera3 = null!;

    readonly NullReservable reservation = new();
    readonly CongaAnimalID[] ids = new CongaAnimalID[CongaPattern.VinePointCount];

    VineCameras cameras = null!;

    public IEnumerable<CongaAnimal> Animals => attachPoints.Select(static point => point.Attached).OfType<CongaAnimal>();

    /// <summary>
    /// Returns the species of the dancer at each attach point of the vine, or None for a free point. The next call overwrites the returned
    /// span.
    /// </summary>
    public ReadOnlySpan<CongaAnimalID> GetAnimalIds()
    {
        for (int i = 0; i < ids.Length; i++) ids[i] = (attachPoints[i].Attached as CongaAnimal)?.animalID ?? CongaAnimalID.None;
        return ids;
    }

    /// <summary>Reserves all free attach points of the vine until <see cref="ReleaseReservations"/> is called.</summary>
    public void ReserveRemainingAttachPoints()
    {
        foreach (var point in attachPoints)
            if (point.Attached is null) point.ReserveFor(reservation);
    }

    /// <summary>Releases the reserved attach points of the vine, so that dancers can use them again.</summary>
    public void ReleaseReservations()
    {
        foreach (var point in attachPoints) point.SetReservedItem(null);
    }

    protected override void OnCreated()
    {
        cameras = new(this);
        foreach (var point in attachPoints)
        {
            point.OnItemAttached += SetCameraPosition;
            point.OnItemDetached += SetCameraPosition;
        }
    }

    void SetCameraPosition(IAttachable item, AttachPoint point) => cameras.SetCameraPosition(isVineEmpty: !Animals.Any());
}

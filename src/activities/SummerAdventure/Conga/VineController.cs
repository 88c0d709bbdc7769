using static Mobbi.SummerAdventure.CongaAnimal;

namespace Mobbi.SummerAdventure;

/// <summary>Manages the attach points on the vine, and switches the photographer's cameras to close-ups while dancers hang there.</summary>
sealed class VineController : Component
{
    /// <summary>Attach points on the vine, from left to right.</summary>
    public List<VineAttachPoint> attachPoints = [];

    /// <summary>Photographer's wide-shot camera, which shows the whole scene.</summary>
    public Transform camera1 = null!;

    /// <summary>
    /// Photographer's close-up camera for the left part of the vine. While the vine is empty, it shows the same view as
    /// <see cref="camera1"/>.
    /// </summary>
    public Transform camera2 = null!;

    /// <summary>
    /// Photographer's close-up camera for the right part of the vine. While the vine is empty, it shows the same view as
    /// <see cref="camera1"/>.
    /// </summary>
    public Transform camera3 = null!;

    readonly NullReservable reservation = new();
    readonly CongaAnimalID[] ids = new CongaAnimalID[CongaPattern.VinePointCount];

    VineCameras cameras = null!;

    public IEnumerable<CongaAnimal> Animals => attachPoints.Select(static point => point.Attached).OfType<CongaAnimal>();

    /// <summary>
    /// Returns the dancer species at each attach point, or None where a point is free. The returned span is overwritten by the next call.
    /// </summary>
    public ReadOnlySpan<CongaAnimalID> GetAnimalIds()
    {
        for (int i = 0; i < ids.Length; i++) ids[i] = (attachPoints[i].Attached as CongaAnimal)?.animalID ?? CongaAnimalID.None;
        return ids;
    }

    /// <summary>Blocks all free attach points on the vine until <see cref="ReleaseReservations"/> is called.</summary>
    public void ReserveRemainingAttachPoints()
    {
        foreach (var point in attachPoints)
            if (point.Attached is null) point.ReserveFor(reservation);
    }

    /// <summary>Releases all reserved attach points, so that dancers can use them again.</summary>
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

using static Mobbi.SummerAdventure.CongaAnimal;

namespace Mobbi.SummerAdventure;

/// <summary>Component that keeps track of the dancers on the vine, and points the photographer's cameras at them.</summary>
sealed class VineController : Component
{
    /// <summary>Attach points of the vine, from left to right.</summary>
    public List<VineAttachPoint> attachPoints = [];

    /// <summary>Photographer's camera that shows the whole gorge of the conga line.</summary>
    public Transform camera1 = null!;

    /// <summary>
    /// Photographer's camera that shows the left part of the vine. While the vine is empty, it has the pose of <see cref="camera1"/>.
    /// </summary>
    public Transform camera2 = null!;

    /// <summary>
    /// Photographer's camera that shows the right part of the vine. While the vine is empty, it has the pose of <see cref="camera1"/>.
    /// </summary>
    public Transform camera3 = null!;

    readonly NullReservable reservation = new();
    readonly CongaAnimalID[] ids = new CongaAnimalID[CongaPattern.VinePointCount];

    // Initial poses of the three cameras.
    (Vector3 Position, Quaternion Rotation)[] cameraPoses = [];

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

    /// <summary>Blocks all free attach points of the vine until <see cref="ReleaseReservations"/> is called.</summary>
    public void ReserveRemainingAttachPoints()
    {
        foreach (var point in attachPoints)
            if (point.Attached is null) point.ReserveFor(reservation);
    }

    /// <summary>Makes all attach points of the vine available again.</summary>
    public void ReleaseReservations()
    {
        foreach (var point in attachPoints) point.SetReservedItem(null);
    }

    protected override void OnCreated()
    {
        cameraPoses = [PoseOf(camera1), PoseOf(camera2), PoseOf(camera3)];
        foreach (var point in attachPoints)
        {
            point.OnItemAttached += SetCameraPosition;
            point.OnItemDetached += SetCameraPosition;
        }

        static (Vector3, Quaternion) PoseOf(Transform camera) => (camera.Position, camera.Rotation);
    }

    void SetCameraPosition(IAttachable item, AttachPoint point)
    {
        bool isEmpty = !Animals.Any();
        var second = cameraPoses[isEmpty ? 0 : 1];
        var third = cameraPoses[isEmpty ? 0 : 2];
        camera2.SetPose(second.Position, second.Rotation);
        camera3.SetPose(third.Position, third.Rotation);
    }
}

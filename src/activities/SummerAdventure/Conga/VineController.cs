using static Mobbi.SummerAdventure.CongaAnimal;

namespace Mobbi.SummerAdventure;

/// <summary>Knows who hangs on the vine.</summary>
sealed class VineController : Component
{
    /// <summary>From left to right.</summary>
    public List<VineAttachPoint> attachPoints = [];

    /// <summary>
    /// They take photos. The other two look at the vine only if somebody hangs there; else they see what the first one does.
    /// ⧉3</summary>
    public Transform camera1 = null!;
    public Transform camera2 = null!;
    public Transform camera3 = null!;

    readonly NullReservable reservation = new();
    readonly CongaAnimalID[] ids = new CongaAnimalID[CongaPattern.VinePoints];
    (Vector3 Position, Quaternion Rotation) pose1;
    (Vector3 Position, Quaternion Rotation) pose2;
    (Vector3 Position, Quaternion Rotation) pose3;

    public IEnumerable<CongaAnimal> Animals => attachPoints.Select(static point => point.Attached).OfType<CongaAnimal>();

    /// <summary>Who hangs at each point; None where it is free.</summary>
    public ReadOnlySpan<CongaAnimalID> Ids
    {
        get
        {
            for (int i = 0; i < ids.Length; i++) ids[i] = (attachPoints[i].Attached as CongaAnimal)?.animalID ?? CongaAnimalID.None;
            return ids;
        }
    }

    /// <summary>Closes the vine until the next pattern.</summary>
    public void ReserveRemainingAttachPoints()
    {
        foreach (var point in attachPoints)
            if (point.Attached is null) point.ReserveFor(reservation);
    }

    public void Open()
    {
        foreach (var point in attachPoints) point.SetReservedItem(null);
    }

    protected override void OnCreated()
    {
        (pose1, pose2, pose3) = (PoseOf(camera1), PoseOf(camera2), PoseOf(camera3));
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
        var (second, third) = isEmpty ? (pose1, pose1) : (pose2, pose3);
        camera2.SetPose(second.Position, second.Rotation);
        camera3.SetPose(third.Position, third.Rotation);
    }
}

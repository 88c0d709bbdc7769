using SlotType = Mobbi.RecycleAndGo.MNSceneController.SlotType;

namespace Mobbi.RecycleAndGo;

/// <summary>Brick slots of the recycling machine, from left to right.</summary>
public sealed class MNBrickAttachpointController : Component
{
    public List<AttachPoint> attachpoints = [];

    /// <summary>Leftmost slot that is neither occupied nor reserved, or null if there is none.</summary>
    public AttachPoint? FirstAttPointAvailable => attachpoints.Find(static slot => slot.IsAvailable);

    /// <summary>Whether any slot is occupied or reserved.</summary>
    public bool HasAnyBrickAttached => attachpoints.Exists(static slot => !slot.IsAvailable);

    public List<MNBrick> GetBricksAttached() => [.. attachpoints.Select(static slot => slot.Attached).OfType<MNBrick>()];

    public List<SlotType> GetChosenBricksAttached() =>
        [.. attachpoints.Select(static slot => slot.Attached is MNBrick brick ? brick.type : SlotType.Empty)];

    protected override void OnStarted()
    {
        foreach (var slot in attachpoints)
        {
            slot.OnItemAttached += (_, _) => MNSceneController.Instance.ToggleRecycleButton(true);
            slot.OnItemDetached += (_, _) => MNSceneController.Instance?.ToggleRecycleButton(HasAnyBrickAttached);
        }
    }
}

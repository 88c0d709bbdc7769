using SlotType = Mobbi.RecycleAndGo.MNSceneController.SlotType;

namespace Mobbi.RecycleAndGo;

/// <summary>The slots of the machine, from left to right.</summary>
public sealed class MNBrickAttachpointController : Component
{
    public List<AttachPoint> attachpoints = [];

    /// <summary>Free, and kept for no brick that is on its way.</summary>
    public AttachPoint? FirstAttPointAvailable => attachpoints.Find(static slot => slot.IsAvailable);

    /// <summary>There is one, or one is on its way.</summary>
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

namespace Mobbi.UnderTheSea;

/// <summary>What the bricks of the creature share: a voice, and the thing that their eyes follow.</summary>
public sealed class BuildSeaCreatureController : AbstractSceneController<BuildSeaCreatureController>
{
    public SoundSource aSource = null!;

    /// <summary>What the child is dragging.</summary>
    public Transform? ActiveObject
    {
        get => field.OrNull();
        set;
    }

    /// <summary>It has been put down; another may have been picked up since.</summary>
    public void ReleaseObject(Transform target)
    {
        if (ActiveObject == target) ActiveObject = null;
    }

    /// <summary>The pieces invite the child themselves.</summary>
    public override void HandleTimeOut() { }

    protected override void OnStarted()
    {
        base.OnStarted();
        BrickBuilding.Instance.InvitationToPlayComplete = true;
    }
}

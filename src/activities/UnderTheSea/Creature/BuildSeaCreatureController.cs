namespace Mobbi.UnderTheSea;

/// <summary>
/// Scene controller of the creature garden. Provides the sound source of the bricks and the object that their eyes follow.
/// </summary>
public sealed class BuildSeaCreatureController : AbstractSceneController<BuildSeaCreatureController>
{
    public SoundSource aSource = null!;

    /// <summary>Object that the player is dragging, or null.</summary>
    public Transform? ActiveObject
    {
        get => field.OrNull();
        set;
    }

    /// <summary>Clears <see cref="ActiveObject"/> if it is still the given object. The player may already be dragging another.</summary>
    public void ReleaseObject(Transform target)
    {
        if (ActiveObject == target) ActiveObject = null;
    }

    /// <summary>Does nothing, because the bricks in the menu attract the player's attention themselves.</summary>
    public override void HandleTimeOut() { }

    protected override void OnStarted()
    {
        base.OnStarted();
        BrickBuilding.Instance.InvitationToPlayComplete = true;
    }
}

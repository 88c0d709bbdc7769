namespace Mobbi.UnderTheSea;

/// <summary>
/// Scene controller for building a sea creature from bricks. Provides the bricks' sound source, and the object that their eyes follow.
/// </summary>
public sealed class BuildSeaCreatureController : AbstractSceneController<BuildSeaCreatureController>
{
    public SoundSource aSource = null!;

    /// <summary>Object that the player is dragging, or null. The eyes of the bricks follow it.</summary>
    public Transform? ActiveObject
    {
        get => field.AliveOrNull();
        set;
    }

    /// <summary>
    /// Clears <see cref="ActiveObject"/> if it is the given object. Does nothing if the player is already dragging another one.
    /// </summary>
    public void ReleaseObject(Transform target)
    {
        if (ActiveObject == target) ActiveObject = null;
    }

    /// <summary>Does nothing when the player has been idle, because the bricks on the shelf have their own prompt.</summary>
    public override void HandleTimeOut() { }

    protected override void OnStarted()
    {
        base.OnStarted();
        BrickBuilding.Instance.InvitationToPlayComplete = true;
    }
}

namespace Mobbi.UnderTheSea;

/// <summary>
/// Controller of the sub-scene in which the player builds a sea creature. Provides the sound source for the bricks and the object that
/// their eyes follow.
/// </summary>
public sealed class BuildSeaCreatureController : AbstractSceneController<BuildSeaCreatureController>
{
    public SoundSource aSource = null!;

    /// <summary>Object that the player is dragging, or null.</summary>
    public Transform? ActiveObject
    {
        get => field.AliveOrNull();
        set;
    }

    /// <summary>
    /// Sets <see cref="ActiveObject"/> to null if it is the given object. Has no effect if the player is already dragging another object.
    /// </summary>
    public void ReleaseObject(Transform target)
    {
        if (ActiveObject == target) ActiveObject = null;
    }

    /// <summary>Does nothing when the player has been idle, because the bricks in the menu have their own prompt.</summary>
    public override void HandleTimeOut() { }

    protected override void OnStarted()
    {
        base.OnStarted();
        BrickBuilding.Instance.InvitationToPlayComplete = true;
    }
}

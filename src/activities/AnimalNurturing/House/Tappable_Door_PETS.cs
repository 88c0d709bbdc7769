namespace Mobbi.AnimalNurturing;

/// <summary>Plays the sounds of the kitchen door, and makes the rooster behind it crow when the door opens.</summary>
public sealed class Tappable_Door_PETS : Component
{
    public SceneObject rooster = null!;

    protected override void OnStarted()
    {
        var door = this.Require<TappableWindowOrDoor>();
        door.OnOpen += () =>
        {
            Sound.Restart(SFX.pets_kitchen_door_ontap, Transform);
            After(.4f, MakeRoosterCrow);
        };
        door.OnClose += () => Sound.Restart(SFX.pets_mobbi_door_close, Transform);
    }

    /// <summary>Closes the kitchen door when the pet leaves the kitchen, so that it is closed on the next visit.</summary>
    protected override void OnDisabled()
    {
        var door = this.Require<TappableWindowOrDoor>();
        Tweening.Kill(door.swingingTransform);
        door.isOpen = false;
        door.swingingTransform.LocalEulerAngles = default;
    }

    void MakeRoosterCrow()
    {
        Sound.PlayIfIdle(SFX.pets_mobbi_rooster, Transform);
        rooster.Require<Animator>().Play(AnimalClips.Calling);
    }
}

namespace Mobbi.AnimalNurturing;

/// <summary>The sounds of the kitchen door, and of whoever is behind it.</summary>
public sealed class Tappable_Door_PETS : Component
{
    public SceneObject rooster = null!;

    protected override void OnStarted()
    {
        var door = this.Require<TappableWindowOrDoor>();
        door.OnOpen += () =>
        {
            Sound.Restart(SFX.pets_kitchen_door_ontap, Transform);
            After(.4f, Greet);
        };
        door.OnClose += () => Sound.Restart(SFX.pets_mobbi_door_close, Transform);
    }

    /// <summary>Whoever comes back finds it shut.</summary>
    protected override void OnDisabled()
    {
        var door = this.Require<TappableWindowOrDoor>();
        Tweening.Kill(door.swingingTransform);
        door.isOpen = false;
        door.swingingTransform.LocalAngles = default;
    }

    void Greet()
    {
        Sound.PlayIfIdle(SFX.pets_mobbi_rooster, Transform);
        rooster.Require<Animator>().Play(AnimalClips.Calling);
    }
}

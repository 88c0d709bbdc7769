using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.SpringToLife;

/// <summary>Egg that rolls in and can be placed on the bird house like a brick. Hatches when placed on a brick.</summary>
public sealed class EggBrick_TWET : BuildComponentProp
{
    const float RollDelay = 1;
    const float RollTime = 2;

    /// <summary>Delay after hatching before the eggshells despawn, in seconds.</summary>
    const float DespawnDelay = 3;

    /// <summary>Minimum distance between the egg's centre and the screen edges, in units.</summary>
    const float ScreenMargin = .5f;

    /// <summary>Transform that rotates while the egg rolls.</summary>
    public Transform eggModelTransform = null!;

    public EggShells shells = null!;

    public BirdBrick_TWET birdPrefab = null!;

    public ParticleSystem crackParticle = null!;

    bool eggOpened;

    public BrickBuildingProp BrickBuildingProp { get; private set; } = null!;

    public bool CanWobble => !IsDragging && !IsAttached && !eggOpened;

    protected override void OnCreated()
    {
        base.OnCreated();
        BrickBuildingProp = this.Require<BrickBuildingProp>();
    }

    /// <summary>Makes the egg roll to a position. It becomes touchable on arrival.</summary>
    public void RollToPosition(Vector3 position)
    {
        IsTouchable = false;
        BrickBuildingProp.PickUp();
        Tweening.Sequence(this)
            .Append(Transform.MoveTo(RollTime, x: position.X))
            .Join(eggModelTransform.SpinLocalTo(new(0, 0, -360), RollTime))
            .After(RollDelay)
            .WhenDone(() =>
            {
                BrickBuildingProp.Drop();
                IsTouchable = true;
            });
    }

    public void Wobble()
    {
        if (!CanWobble) return;
        Sound.Play(SFX.rem_mobbi_prompt_01, Transform);
        eggModelTransform.Wobble();
    }

    /// <summary>
    /// Cracks the egg open and detaches it from the bird house. The shells disappear after a few seconds. Does nothing if the egg is not
    /// attached.
    /// </summary>
    public void OpenEgg()
    {
        if (!IsAttached) return;
        IsTouchable = false;
        eggOpened = true;
        BrickBuildingProp.Detach();
        this.Get<Collider>()?.IsEnabled = false;
        Sound.Restart(SFX.stl_brick_egg_crack, Transform);
        shells.ThrowApart();
        crackParticle.Play();
        After(DespawnDelay, DestroyBuildComponent);
    }

    // Has no effect on an egg in a figure's hands, which must not disappear when it is off the screen.
    protected override void HandleOffScreen()
    {
        if (!eggOpened && !IsAttached) base.HandleOffScreen();
    }

    // Keeps the egg in view. There is only one egg at a time, so it must not get stuck where the player cannot see it.
    protected override void OnUpdate()
    {
        if (IsTouchable && this.Get<PhysicsBody>() is { IsDynamic: true } body) body.KeepReachable(ScreenMargin);
    }
}

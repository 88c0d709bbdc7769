using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.SpringToLife;

/// <summary>
/// Egg that can be placed on the building like a brick. It rolls into the view, and hatches when it is placed on a brick.
/// </summary>
public sealed class EggBrick_TWET : BuildComponentProp
{
    const float RollDelay = 1;
    const float RollTime = 2;

    /// <summary>Time for which the shells stay after the egg has hatched, in seconds.</summary>
    const float DespawnDelay = 3;

    /// <summary>Minimum distance of the egg's centre from the edges of the view, in units.</summary>
    const float ScreenMargin = .5f;

    /// <summary>The part of the egg that rotates while the egg rolls.</summary>
    public Transform eggModelTransform = null!;

    public EggShells shells = null!;

    public BirdBrick_TWET birdPrefab = null!;

    public ParticleSystem crackParticle = null!;

    bool eggOpened;

    public BrickBuildingProp BrickBuildingProp { get; private set; } = null!;

    public bool CanWobble => !IsDragging && !IsAttached && !eggOpened;

    /// <summary>Rolls the egg to a position. The player can touch it when it has arrived.</summary>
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
    /// Opens the egg and detaches it from the building. Its shells disappear after some seconds. Has no effect on a loose egg.
    /// </summary>
    public void OpenEgg()
    {
        if (!IsAttached) return;
        IsTouchable = false;
        eggOpened = true;
        BrickBuildingProp.Detach();
        this.Get<Collider>()?.IsEnabled = false;
        Sound.Restart(SFX.stl_brick_egg_crack, Transform);
        shells.Fling();
        crackParticle.Play();
        After(DespawnDelay, DestroyBuildComponent);
    }

    // An egg in the hands of a figure is also attached, and must not disappear.
    protected override void HandleOffScreen()
    {
        if (!eggOpened && !IsAttached) base.HandleOffScreen();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        BrickBuildingProp = this.Require<BrickBuildingProp>();
    }

    // While there is an egg, no other one appears. So it must not get stuck where the player cannot see it.
    protected override void OnUpdate()
    {
        if (IsTouchable && this.Get<PhysicsBody>() is { IsDynamic: true } body) body.KeepReachable(ScreenMargin);
    }
}

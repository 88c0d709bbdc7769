using Mobbi.Zelt.BrickBuilding;

namespace Mobbi.SpringToLife;

/// <summary>An egg that is a piece to build with. It rolls in by itself; on a brick, somebody hatches.</summary>
public sealed class EggBrick_TWET : BuildComponentProp
{
    const float RollDelay = 1;
    const float RollTime = 2;
    const float DespawnDelay = 3;

    /// <summary>How far inside the edge of the picture its middle comes to rest.</summary>
    const float ScreenMargin = .5f;

    /// <summary>What turns as it rolls.</summary>
    public Transform eggModelTransform = null!;

    public EggShells shells = null!;

    public BirdBrick_TWET birdPrefab = null!;

    public ParticleSystem crackParticle = null!;

    bool eggOpened;

    public BrickBuildingProp BrickBuildingProp { get; private set; } = null!;

    public bool CanWobble => !IsDragging && !IsAttached && !eggOpened;

    /// <summary>Comes rolling, and can be touched once it lies there.</summary>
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

    /// <summary>Breaks, if it has a place. It leaves that, and what is left of it is gone after a while.</summary>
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

    // In a hand it is as safe as on a brick.
    protected override void HandleOffScreen()
    {
        if (!eggOpened && !IsAttached) base.HandleOffScreen();
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        BrickBuildingProp = this.Require<BrickBuildingProp>();
    }

    // As long as there is one, no other comes: it must not lie hidden where somebody has pushed it.
    protected override void OnUpdate()
    {
        if (IsTouchable && this.Get<PhysicsBody>() is { IsDynamic: true } body) body.KeepReachable(ScreenMargin);
    }
}

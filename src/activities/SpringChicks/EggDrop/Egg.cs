namespace Mobbi.SpringToLife;

/// <summary>
/// Falls from bough to bough, no faster than an egg can bear, and hatches when it comes to the nest. Past the lower edge of the picture, it
/// begins anew from above.
/// </summary>
public sealed class Egg : AbstractTappable, ITriggerEnter
{
    const float FallVelocity = -1.9f;
    const float RestVelocity = -.3f;
    const float MaxStopImpulse = 100;

    /// <summary>Units a second.</summary>
    const float MaxRestSpeed = .05f;

    /// <summary>What stops it for a moment, and lets the view follow.</summary>
    public List<SceneObject> targetObjects = [];

    public SceneObject nestCollider = null!;

    /// <summary>Clumps that rustle, each with its leaves that fly.</summary>
    public List<(SceneObject Clump, ParticleSystem Leaves)> leaves = [];

    /// <summary>A sleeping chick.</summary>
    public SceneObject birdPrefab = null!;

    public LevelController level = null!;

    public Transform dropStartPosition = null!;

    /// <summary>Seconds of the glide into the nest.</summary>
    public float animationDuration = 1;

    /// <summary>Units a second, each second; and the most of them.⧉2</summary>
    public float customGravity = -6;
    public float maxVelocity = 3;

    /// <summary>Where the wind begins to howl around the nest, and where that of the heights is left behind.⧉2</summary>
    public SceneObject nestWhirl = null!;
    public SceneObject highWindWhirl = null!;

    public ParticleSystem crackParticle = null!;

    readonly HashSet<SceneObject> landedLeaves = [];
    PhysicsBody eggRigidbody = null!;
    EggShells shells = null!;
    SceneObject? bird;
    bool hasHandledCollision;
    bool isAnimating;
    bool isFalling;

    /// <summary>It is in the nest, or on its way into it, and the chick is not done yet.</summary>
    public bool HasLanded => hasHandledCollision;

    /// <summary>It hangs still above the first tree until the view is there.</summary>
    public bool IsHeld => !eggRigidbody.IsDynamic && !hasHandledCollision && bird is null;

    /// <summary>Below the picture.</summary>
    public bool IsEggOutOfCameraBounds => Camera.For(this).ToViewport(Transform.Position).Y < 0;

    // On the ground, which only a narrow picture shows.
    bool IsStuckBelowNest => Transform.Position.Y < nestCollider.Transform.Position.Y && eggRigidbody.Velocity.Length() < MaxRestSpeed;

    public void Release()
    {
        if (IsHeld) eggRigidbody.IsDynamic = true;
    }

    /// <summary>A miss: it falls again as soon as the view has risen.</summary>
    public void ResetAndDropEgg()
    {
        if (hasHandledCollision) return;
        PutBack();
        bird?.Destroy();
        bird = null;
        var game = SceneController_ROCK.Instance;
        level.ResetTargetObjectColliders();
        game.MoveCameraToLevel(level).WhenDone(Release);
    }

    /// <summary>Stays where it is.</summary>
    public void Halt()
    {
        Tweening.Kill(this);
        EndFall();
        eggRigidbody.IsDynamic = false;
    }

    /// <summary>For the next time that its level is played.</summary>
    public void ResetEgg()
    {
        PutBack();
        hasHandledCollision = false;
        bird?.Destroy();
        bird = null;
    }

    public void PunchScale()
    {
        Sound.PlayIfIdle(SFX.stl_brick_egg_ontap, Transform);
        if (isAnimating) return;
        isAnimating = true;
        Transform.PunchScale(new(.1f), .5f, 10, .2f).WhenKilled(() => isAnimating = false);
    }

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        var sceneObject = other.Object;
        if (sceneObject == nestCollider) HandleNestCollision();
        else if (targetObjects.Contains(sceneObject)) HandleObstacleCollision(other);
        else if (leaves.Find(leaf => leaf.Clump == sceneObject) is { Clump: not null } leaf) HandleLeafCollision(leaf.Clump, leaf.Leaves);
        if (sceneObject == nestWhirl) Sound.PlayIfIdle(SFX.stl_rocknroll_wind_howling_loop, nestCollider.Transform);
        if (sceneObject == highWindWhirl) Sound.FadeOut(SFX.stl_rocknroll_whirlwind_loop, 2, Transform);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        eggRigidbody = this.Require<PhysicsBody>();
        shells = this.Require<EggShells>();
        eggRigidbody.IsDynamic = false;
        eggRigidbody.UsesGravity = false;
        eggRigidbody.Force = new(0, customGravity * eggRigidbody.Mass, 0);
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Sound.PlayIfIdle(SFX.stl_rocknroll_whirlwind_loop, Transform);
    }

    // The egg of the next level has a wind of its own.
    protected override void OnDisabled()
    {
        base.OnDisabled();
        Sound.Stop(SFX.stl_rocknroll_whirlwind_loop, Transform);
    }

    protected override void OnPhysicsStep()
    {
        if (!eggRigidbody.IsDynamic) return;
        var velocity = eggRigidbody.Velocity;
        if (velocity.Length() > maxVelocity) eggRigidbody.Velocity = velocity.Normalized() * maxVelocity;
        if (IsEggOutOfCameraBounds || IsStuckBelowNest)
        {
            ResetAndDropEgg();
            return;
        }
        if (velocity.Y < FallVelocity && !isFalling)
        {
            isFalling = true;
            Sound.PlayIfIdle(SFX.stl_rocknrolll_egg_falling, Transform);
        }
        else if (velocity.Y >= RestVelocity && isFalling) EndFall();
    }

    protected override void HandleTap() => PunchScale();

    void EndFall()
    {
        isFalling = false;
        Sound.FadeOut(SFX.stl_rocknrolll_egg_falling, 1, Transform);
    }

    void HandleObstacleCollision(Collider obstacle)
    {
        var momentum = eggRigidbody.Velocity * eggRigidbody.Mass;
        eggRigidbody.AddImpulse(-momentum.Normalized() * MathF.Min(momentum.Length(), MaxStopImpulse));
        eggRigidbody.AngularVelocity = default;
        obstacle.IsEnabled = false;
        level.MoveCameraToPoint(obstacle.Object);
    }

    void HandleLeafCollision(SceneObject clump, ParticleSystem leaves)
    {
        Sound.PlayIfIdle(landedLeaves.Add(clump) ? SFX.stl_rocknrolll_leaves_impact : SFX.stl_rocknrolll_leaves_rustle, Transform);
        leaves.Play();
    }

    void HandleNestCollision()
    {
        if (hasHandledCollision) return;
        hasHandledCollision = true;
        EndFall();
        eggRigidbody.IsDynamic = false;
        var nest = nestCollider.Transform;
        Tweening.Sequence(this)
            .Append(Transform.MoveTo(nest.Position, animationDuration).Eased(Ease.OutQuad))
            .Join(Transform.RotateTo(new Vector3(0, nest.Angles.Y, 0), animationDuration).Eased(Ease.OutQuad))
            .WhenDone(() =>
            {
                if (!hasHandledCollision) return;
                Sound.PlayIfIdle(SFX.stl_brick_egg_crack, Transform);
                HatchEgg(SceneController_ROCK.Instance.HandleEggLandedInNest);
            });
    }

    void HatchEgg(Action doOnComplete)
    {
        bird = birdPrefab.Copy(Transform.Parent, Transform.Position, MobbiTottle.FacingCamera, isActive: true);
        shells.Fling();
        Sound.PlayIfIdle(SFX.stl_chick_chirping, bird.Transform);
        Sound.PlayIfIdle(SFX.rem_kids_cheer);
        var chick = bird.Transform;
        Tweening.Sequence(this)
            .Append(chick.JumpLocalTo(chick.LocalPosition, .4f, 1))
            .Join(chick.PunchAbout(chick.Forward, 25, 1))
            .Join(() => crackParticle.Play())
            .Wait(1.5f)
            .WhenDone(() =>
            {
                hasHandledCollision = false;
                doOnComplete();
            });
    }

    void PutBack()
    {
        Halt();
        shells.Close();
        Transform.SetPose(dropStartPosition.Position, Quaternion.Identity);
        landedLeaves.Clear();
        Sound.Stop(SFX.stl_rocknroll_wind_howling_loop);
        Sound.PlayIfIdle(SFX.stl_rocknroll_whirlwind_loop, Transform);
    }
}

namespace Mobbi.SpringToLife;

/// <summary>
/// Egg that falls from tree to tree in the egg game, and hatches in the nest. If it drops out of view, it starts again at the top.
/// </summary>
public sealed class Egg : AbstractTappable, ITriggerEnter
{
    /// <summary>Maximum impulse for stopping the egg above a tree.</summary>
    const float MaxStopImpulse = 100;

    /// <summary>Speed below which the egg counts as at rest, in units per second.</summary>
    const float MaxRestSpeed = .05f;

    /// <summary>Trigger objects that briefly stop the falling egg, so that the camera can catch up.</summary>
    public List<SceneObject> targetObjects = [];

    public SceneObject nestCollider = null!;

    /// <summary>Leaf clumps that rustle when the egg touches them, with their particle systems.</summary>
    public Dictionary<SceneObject, ParticleSystem> leaves = [];

    /// <summary>Prefab of the chick that hatches from the egg.</summary>
    public SceneObject birdPrefab = null!;

    public LevelController level = null!;

    public Transform dropStartPosition = null!;

    /// <summary>Duration of the egg's movement into the nest after touching it, in seconds.</summary>
    public float animationDuration = 1;

    /// <summary>Gravity for the egg, in units per second squared. Negative values point downwards.</summary>
    public float customGravity = -6;

    /// <summary>Maximum speed of the egg, in units per second.</summary>
    public float maxVelocity = 3;

    /// <summary>Trigger object that starts the howling wind around the nest when the egg reaches it.</summary>
    public SceneObject nestWhirl = null!;

    /// <summary>Trigger object that fades out the whirlwind sound from the top of the level when the egg reaches it.</summary>
    public SceneObject highWindWhirl = null!;

    public ParticleSystem crackParticle = null!;

    readonly HashSet<SceneObject> landedLeaves = [];
    readonly EggFallSound fallSound;
    readonly WindSounds wind;
    readonly ChickHatching hatching;
    PhysicsBody eggRigidbody = null!;
    EggShells shells = null!;
    bool hasHandledCollision;
    bool isAnimating;

    public Egg()
    {
        fallSound = new(this);
        wind = new(this);
        hatching = new(this);
    }

    /// <summary>Whether the egg is in the nest and its chick has not finished hatching.</summary>
    public bool HasLanded => hasHandledCollision;

    /// <summary>Whether the egg is being held above the first tree until the camera arrives.</summary>
    public bool IsHeld => !eggRigidbody.IsDynamic && !HasLanded && !hatching.HasHatched;

    /// <summary>Whether the egg has dropped below the bottom screen edge.</summary>
    public bool IsEggOutOfCameraBounds => Camera.GetCameraOf(this).ToViewport(Transform.Position).Y < 0;

    // Whether the egg has missed the nest and is lying still below it, on the ground that is only visible in a narrow view.
    bool IsStuckBelowNest => Transform.Position.Y < nestCollider.Transform.Position.Y && eggRigidbody.Velocity.Length() < MaxRestSpeed;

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
        wind.PlayWhirlwind();
    }

    public void Release()
    {
        if (IsHeld) eggRigidbody.IsDynamic = true;
    }

    /// <summary>
    /// Puts an egg that has missed the nest back at the start, and drops it again once the camera has returned to the top.
    /// </summary>
    public void ResetAndDropEgg()
    {
        if (HasLanded) return;
        PutBack();
        hatching.RemoveBird();
        var game = SceneController_ROCK.Instance;
        level.ResetTargetObjectColliders();
        game.MoveCameraToLevel(level).WhenDone(Release);
    }

    /// <summary>Puts the egg back at its start position with its shell closed, and holds it there.</summary>
    void PutBack()
    {
        StopFalling();
        shells.CloseShells();
        Transform.SetPose(dropStartPosition.Position, Quaternion.Identity);
        landedLeaves.Clear();
        wind.Restart();
    }

    /// <summary>Stops the egg at its current position.</summary>
    public void StopFalling()
    {
        Tweening.Kill(this);
        fallSound.Stop();
        eggRigidbody.IsDynamic = false;
    }

    /// <summary>Resets the egg and removes the chick, so that the level can be played again.</summary>
    public void ResetEgg()
    {
        PutBack();
        hasHandledCollision = false;
        hatching.RemoveBird();
    }

    /// <summary>Plays a pulse animation with a sound on the egg.</summary>
    public void PunchScale()
    {
        Sound.PlayIfIdle(SFX.stl_brick_egg_ontap, Transform);
        if (isAnimating) return;
        isAnimating = true;
        Transform.PunchScale(new(.1f), seconds: .5f, vibrato: 10, elasticity: .2f).WhenEnded(() => isAnimating = false);
    }

    void ITriggerEnter.OnTriggerEnter(Collider other)
    {
        var sceneObject = other.Object;
        if (sceneObject == nestCollider) HandleNestCollision();
        else if (targetObjects.Contains(sceneObject)) HandleObstacleCollision(other);
        else HandleLeafCollision(sceneObject);
        wind.HandleTrigger(sceneObject);
    }

    void HandleNestCollision()
    {
        if (HasLanded) return;
        hasHandledCollision = true;
        // No tree wobbles as a hint until the egg of the next level falls.
        SceneController_ROCK.Instance.CancelTimeout();
        fallSound.Stop();
        eggRigidbody.IsDynamic = false;
        var nest = nestCollider.Transform;
        Tweening.Sequence(this)
            .Append(Transform.MoveTo(nest.Position, animationDuration).WithEase(Ease.OutQuad))
            .Join(Transform.RotateTo(new Vector3(0, nest.EulerAngles.Y, 0), animationDuration).WithEase(Ease.OutQuad))
            .WhenDone(() =>
            {
                Sound.PlayIfIdle(SFX.stl_brick_egg_crack, Transform);
                hatching.HatchEgg(HandleHatched);
            });
    }

    void HandleHatched()
    {
        hasHandledCollision = false;
        SceneController_ROCK.Instance.HandleEggLandedInNest();
    }

    /// <summary>
    /// Stops the egg above a tree and moves the camera down to that tree. Called when the egg enters a trigger on its path.
    /// </summary>
    void HandleObstacleCollision(Collider obstacle)
    {
        var momentum = eggRigidbody.Velocity * eggRigidbody.Mass;
        eggRigidbody.AddImpulse(-momentum.Normalized() * MathF.Min(momentum.Length(), MaxStopImpulse));
        eggRigidbody.AngularVelocity = default;
        obstacle.IsEnabled = false;
        level.MoveCameraToPoint(obstacle.Object);
    }

    void HandleLeafCollision(SceneObject clump)
    {
        if (!leaves.TryGetValue(clump, out var flyingLeaves)) return;
        bool isFirstTouch = landedLeaves.Add(clump);
        Sound.PlayIfIdle(isFirstTouch ? SFX.stl_rocknrolll_leaves_impact : SFX.stl_rocknrolll_leaves_rustle, Transform);
        flyingLeaves.Play();
    }

    // Stops the sound of the wind, because the egg of the next level plays its own sound.
    protected override void OnDisabled()
    {
        base.OnDisabled();
        wind.StopWhirlwind();
    }

    protected override void OnPhysicsStep()
    {
        if (!eggRigidbody.IsDynamic) return;
        var velocity = eggRigidbody.Velocity;
        if (velocity.Length() > maxVelocity) eggRigidbody.Velocity = velocity.Normalized() * maxVelocity;
        if (IsEggOutOfCameraBounds || IsStuckBelowNest) ResetAndDropEgg();
        else fallSound.Update(velocity.Y);
    }

    protected override void HandleTap() => PunchScale();
}

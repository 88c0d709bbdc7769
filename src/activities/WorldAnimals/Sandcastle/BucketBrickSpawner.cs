namespace Mobbi.WorldAnimals;

/// <summary>
/// Bucket that shoots out the next sandcastle brick when tapped. If the previous brick is still loose, it sinks into the sand. After some
/// seconds without a touch, the bucket shakes to prompt the player.
/// </summary>
public sealed class BucketBrickSpawner : Component, IPointerDown
{
    /// <summary>Airborne time of a new brick, during which its touch area is enlarged, in seconds.</summary>
    const float FlightTime = 1.2f;

    /// <summary>Name of the child object that enlarges a brick's touch area while the brick is airborne.</summary>
    internal const string TouchAreaName = "Reach";

    /// <summary>Idle time before the bucket shakes again to prompt the player, in seconds.</summary>
    public float callToActionTime = 8;

    /// <summary>Animator of the bucket. Needs the trigger "Shake".</summary>
    public Animator bucketAnim = null!;

    /// <summary>Prefabs of the sandcastle bricks, in the order in which the bucket shoots them out.</summary>
    public SceneObject[] brickPrefabs = [];

    public SandcastleKid sandCastleKid = null!;
    public SandcastleKid scubaGirl = null!;
    public CameoBird toucan = null!;

    /// <summary>Play area of the bricks: the y coordinate is their minimum height, and the z coordinate their depth.</summary>
    public Vector3 interactionPlane;

    /// <summary>Rate at which a sinking brick approaches its target position, per second. Higher values are faster.</summary>
    public float removeSpeed = 1.5f;

    public TransitionData transitionData = null!;

    /// <summary>Target point for the bricks shot out of the bucket.</summary>
    public Transform brickTarget = null!;

    public float brickShootForce = 5;

    /// <summary>Time for a new brick to grow to its full size, in seconds.</summary>
    public float brickExpandTime = .2f;

    /// <summary>Time for the bucket to squash down before it shoots out a brick, in seconds.</summary>
    public float bucketCompactTime = .4f;

    /// <summary>Time for the bucket to stretch when it shoots out a brick, in seconds.</summary>
    public float bucketExpandTime = .2f;

    /// <summary>Time for the bucket to return to its normal shape after shooting out a brick, in seconds.</summary>
    public float bucketRestoreTime = .1f;

    /// <summary>Vertical scale of the squashed bucket.</summary>
    public float maxBucketCompact = .5f;

    /// <summary>Horizontal scale of the squashed bucket, and vertical scale of the stretched bucket.</summary>
    public float maxBucketExpand = 1.25f;

    public SoundSource oneShotAudio = null!;
    public SoundClip brickFromBucketSound = null!;
    public SoundClip callToActionSound = null!;

    readonly BucketPrompt prompt;
    readonly BrickOrder order;
    readonly BrickRemoval removal;
    bool isSpawningBrick;
    Brick? previousBrick;

    public BucketBrickSpawner()
    {
        prompt = new(this);
        order = new(this);
        removal = new(this);
    }

    public bool IsThisScene => transitionData.IsActiveScene;

    /// <summary>The two kids on the beach, who can sit on the bricks.</summary>
    internal SandcastleKid[] Kids => [sandCastleKid, scubaGirl];

    /// <summary>Whether the first finger touched the screen in this frame.</summary>
    static bool UserInteracted => Pointers.Fingers is [{ IsNew: true }, ..];

    protected override void OnStarted()
    {
        BrickSystemManager.Instance.SetInteractionPlane(interactionPlane);
        foreach (var brick in Scenes.FindAll<Brick>()) AddSnapPegsToKids(brick);
    }

    protected override void OnUpdate()
    {
        bool isIdle = !isSpawningBrick && !UserInteracted && IsThisScene;
        if (isIdle) prompt.Advance();
        else prompt.Postpone();
    }

    protected override void OnDestroyed() => BrickSystemManager.Instance.AliveOrNull()?.ClearBricks();

    /// <summary>Shoots the first brick out of the bucket when the camera has arrived at the scene.</summary>
    public void OnSceneChangeCompleted()
    {
        TryShootBrick();
        prompt.Postpone();
    }

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        prompt.HandleTap();
        if (!isSpawningBrick) Sound.Play("bucket", Transform);
        TryShootBrick();
    }

    public void CallToAction() => bucketAnim.SetTrigger("Shake");

    /// <summary>Plays the rattling sound of the bucket. Called by its shake animation.</summary>
    public void TriggerAudio() => oneShotAudio.PlayOneShot(callToActionSound);

    /// <summary>Shoots the next brick out of the bucket. No effect while the bucket is already shooting.</summary>
    public void TryShootBrick()
    {
        if (!isSpawningBrick) RunCoroutine(ShootBrick());
    }

    IEnumerator<Wait> ShootBrick()
    {
        float compressed = maxBucketCompact;
        float expanded = maxBucketExpand;
        isSpawningBrick = true;
        try
        {
            yield return Over(bucketCompactTime, t => SetScale(Blend.Lerp(1, expanded, t), Blend.Lerp(1, compressed, t)));
            yield return Over(bucketExpandTime, t => SetScale(Blend.Lerp(expanded, 1, t), Blend.Lerp(compressed, expanded, t)));
            ReplacePreviousBrick(SpawnBrick());
            yield return Over(bucketRestoreTime, t => SetScale(1, Blend.Lerp(expanded, 1, t)));
        }
        finally
        {
            SetScale(width: 1, height: 1);
            isSpawningBrick = false;
        }

        void SetScale(float width, float height) => Transform.LocalScale = new(width, height, width);
    }

    /// <summary>Spawns the next brick and shoots it out of the bucket.</summary>
    Brick SpawnBrick()
    {
        var brick = BrickSystemManager.Instance.SpawnBrickPrefab(order.GetBrickPrefab());
        brick.Touched += OnBrickTouch;
        brick.Connected += OnPreviousBrickAttached;
        AddSnapPegsToKids(brick);
        brick.GetInChildren<OffCameraHandler>()?.OnOffCamera += OnBrickOffscreen;
        var body = brick.SetUpRigidbody(isKinematic: false);
        var direction = (brickTarget.Position - brick.Transform.Position).Normalized();
        body.AddImpulse(direction * brickShootForce);
        return brick;
    }

    /// <summary>Makes the new brick grow, and the previous one sink into the sand if it is unused.</summary>
    void ReplacePreviousBrick(Brick brick)
    {
        RunCoroutine(GrowAndFly(brick));
        if (previousBrick.AliveOrNull() is { TouchEventData: null } unusedBrick) RunCoroutine(removal.Sink(unusedBrick));
        previousBrick = brick;
    }

    IEnumerator<Wait> GrowAndFly(Brick brick)
    {
        brick.SetCollidersActive(false);
        oneShotAudio.PlayOneShot(brickFromBucketSound);
        yield return Over(brickExpandTime, progress => brick.Transform.LocalScale = new(MathF.Max(progress, .01f)));
        brick.SetCollidersActive(true);
        var touchArea = EnlargeTouchArea(brick);
        try
        {
            yield return Wait.Seconds(FlightTime);
        }
        finally
        {
            if (touchArea.IsAlive) touchArea.Destroy();
        }
    }

    /// <summary>Adds a touch area that makes an airborne brick easier to catch. It does not cover the bucket.</summary>
    static SceneObject EnlargeTouchArea(Brick brick)
    {
        var touchArea = brick.Object.AddChild(TouchAreaName);
        touchArea.AddTouchArea(new Vector3(3, 3.2f, .1f), new(0, .9f, .45f));
        return touchArea;
    }

    void OnBrickTouch(Brick brick) => toucan.ObjectOfInterest = brick.Transform;

    // The player has used the brick, so the next one has the same shape.
    void OnPreviousBrickAttached(Brick brick)
    {
        brick.Connected -= OnPreviousBrickAttached;
        previousBrick = null;
        order.GoBack();
    }

    void OnBrickOffscreen(SceneObject sceneObject)
    {
        if (sceneObject.IsAlive && sceneObject.Get<Brick>() is { } brick) removal.RemoveUnlessAttached(brick);
    }

    void AddSnapPegsToKids(Brick brick)
    {
        foreach (var kid in Kids) kid.AddSnapPegs(brick.SnapPegs);
    }
}

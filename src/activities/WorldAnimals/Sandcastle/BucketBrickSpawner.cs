namespace Mobbi.WorldAnimals;

/// <summary>
/// Bucket that shoots out the next brick when it is tapped. The previous brick sinks into the sand if it is still loose. Without touches
/// for some seconds, the bucket shakes as a hint.
/// </summary>
public sealed class BucketBrickSpawner : Component, IPointerDown
{
    /// <summary>Time until the first hint, in seconds.</summary>
    const float FirstCallDelay = 2;

    /// <summary>Depth to which an unused brick sinks, in units.</summary>
    const float SinkDepth = 1.75f;

    /// <summary>Distance from that depth at which the brick is destroyed, in units.</summary>
    const float DespawnDistance = .25f;

    /// <summary>Time for which a new brick is in the air, in seconds.</summary>
    const float FlightTime = 1.2f;

    /// <summary>Name of the child that enlarges the touch area of a brick in the air.</summary>
    const string TouchAreaName = "Reach";

    float idleTime;
    int prefabIndex;
    bool isSpawningBrick;
    bool hasBeenTapped;
    Brick? previousBrick;

    /// <summary>Time without a touch until the next hint, in seconds.</summary>
    public float callToActionTime = 8;

    /// <summary>Animator with the trigger "Shake".</summary>
    public Animator bucketAnim = null!;

    /// <summary>Prefabs of the bricks, which appear in turn.</summary>
    public SceneObject[] brickPrefabs = [];

    public SandcastleKid sandCastleKid = null!;
    public SandcastleKid scubaGirl = null!;
    public CameoBird toucan = null!;

    /// <summary>Position whose Y and Z coordinates are the minimum height and the depth of the play area.</summary>
    public Vector3 interactionPlane;

    /// <summary>Fraction of the remaining distance that a brick sinks, per second.</summary>
    public float removeSpeed = 1.5f;

    public TransitionData transitionData = null!;

    /// <summary>Position towards which bricks are shot.</summary>
    public Transform brickTarget = null!;

    public float brickShootForce = 5;

    /// <summary>Time in which the bucket is compressed, in seconds.</summary>
    public float bucketCompactTime = .4f;

    /// <summary>Time in which the bucket expands, in seconds.</summary>
    public float bucketExpandTime = .2f;

    /// <summary>Time in which the bucket returns to its normal shape, in seconds.</summary>
    public float bucketRestoreTime = .1f;

    /// <summary>Time in which a new brick grows to its full size, in seconds.</summary>
    public float brickExpandTime = .2f;

    /// <summary>Height of the compressed bucket, as a scale factor.</summary>
    public float maxBucketCompact = .5f;

    /// <summary>Width of the compressed bucket and height of the expanded one, as a scale factor.</summary>
    public float maxBucketExpand = 1.25f;

    public SoundSource oneShotAudio = null!;
    public SoundClip brickFromBucketSound = null!;
    public SoundClip callToActionSound = null!;

    public bool IsThisScene => transitionData.IsActiveScene;

    /// <summary>Whether the first pointer has been pressed in this frame.</summary>
    static bool UserInteracted => Pointers.Fingers is [{ IsNew: true }, ..];

    /// <summary>Shoots the first brick. Called when the camera has arrived at the scene.</summary>
    public void OnSceneChangeCompleted()
    {
        TryShootBrick();
        idleTime = 0;
    }

    /// <summary>Shoots the next brick, unless the bucket is already shooting one.</summary>
    public void TryShootBrick()
    {
        if (!isSpawningBrick) Run(ShootBrick());
    }

    public void CallToAction() => bucketAnim.SetTrigger("Shake");

    /// <summary>Plays the rattling sound. Called while the bucket shakes.</summary>
    public void TriggerAudio() => oneShotAudio.PlayOneShot(callToActionSound);

    void IPointerDown.OnPointerDown(PointerEvent pointer)
    {
        hasBeenTapped = true;
        if (!isSpawningBrick) Sound.Play("bucket", Transform);
        TryShootBrick();
    }

    protected override void OnStarted()
    {
        BrickSystemManager.Instance.SetInteractionPlane(interactionPlane);
        foreach (var brick in Scenes.FindAll<Brick>()) OfferSpots(brick);
    }

    protected override void OnUpdate()
    {
        if (isSpawningBrick || UserInteracted || !IsThisScene)
        {
            idleTime = 0;
            return;
        }
        idleTime += Time.Delta;
        float hintDelay = hasBeenTapped ? callToActionTime : FirstCallDelay;
        if (idleTime < hintDelay) return;
        idleTime = 0;
        CallToAction();
    }

    protected override void OnDestroyed() => BrickSystemManager.Instance.OrNull()?.ClearBricks();

    SceneObject GetBrickPrefab()
    {
        var next = brickPrefabs[prefabIndex];
        prefabIndex = Utils.Mod(prefabIndex + 1, brickPrefabs.Length);
        return next;
    }

    /// <summary>Adds the seats of a brick to those of the children.</summary>
    void OfferSpots(Brick brick)
    {
        sandCastleKid.AddSnapPegs(brick.SnapPegs);
        scubaGirl.AddSnapPegs(brick.SnapPegs);
    }

    void OnBrickTouch(Brick brick) => toucan.ObjectOfInterest = brick.Transform;

    // The player has used the brick, so the next one is of the same kind.
    void OnPreviousBrickAttached(Brick brick)
    {
        brick.Connected -= OnPreviousBrickAttached;
        previousBrick = null;
        prefabIndex = Utils.Mod(prefabIndex - 1, brickPrefabs.Length);
    }

    void OnBrickOffscreen(SceneObject sceneObject)
    {
        if (!sceneObject.IsAlive) return;
        if (sceneObject.Get<Brick>() is not { IsAttached: false } brick) return;
        if (brick.TouchEventData is not null)
        {
            Run(CheckAfterDrag(brick));
            return;
        }
        sandCastleKid.RemoveSnapPegs(brick.SnapPegs);
        scubaGirl.RemoveSnapPegs(brick.SnapPegs);
        BrickSystemManager.Instance.RemoveBrick(brick);
        sceneObject.Destroy();
    }

    // The player may still drag the brick back into the view.
    IEnumerator<Wait> CheckAfterDrag(Brick brick)
    {
        while (brick is { IsAlive: true, TouchEventData: not null }) yield return Wait.Frame;
        if (brick.IsAlive && !brick.Require<Renderer>().IsVisible) OnBrickOffscreen(brick.Object);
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
            var brick = SpawnBrick();
            Run(Grow(brick));
            if (previousBrick.OrNull() is { TouchEventData: null } unusedBrick) Run(Sink(unusedBrick));
            previousBrick = brick;
            yield return Over(bucketRestoreTime, t => SetScale(1, Blend.Lerp(expanded, 1, t)));
        }
        finally
        {
            SetScale(1, 1);
            isSpawningBrick = false;
        }

        void SetScale(float width, float height) => Transform.LocalScale = new(width, height, width);
    }

    /// <summary>Creates the next brick and shoots it out of the bucket.</summary>
    Brick SpawnBrick()
    {
        var brick = BrickSystemManager.Instance.SpawnBrickPrefab(GetBrickPrefab());
        brick.Touched += OnBrickTouch;
        brick.Connected += OnPreviousBrickAttached;
        OfferSpots(brick);
        brick.GetBelow<OffCameraHandler>()?.OnOffCamera += OnBrickOffscreen;
        var body = brick.SetUpRigidbody(isKinematic: false);
        var direction = (brickTarget.Position - brick.Transform.Position).Normalized();
        body.AddImpulse(direction * brickShootForce);
        return brick;
    }

    IEnumerator<Wait> Grow(Brick brick)
    {
        brick.SetCollidersActive(false);
        oneShotAudio.PlayOneShot(brickFromBucketSound);
        yield return Over(brickExpandTime, progress => brick.Transform.LocalScale = new(MathF.Max(progress, .01f)));
        brick.SetCollidersActive(true);
        // Makes the flying brick easier to catch. The area does not cover the bucket.
        var touchArea = brick.Object.AddChild(TouchAreaName);
        touchArea.Touchable(new Vector3(3, 3.2f, .1f), new(0, .9f, .45f));
        try
        {
            yield return Wait.Seconds(FlightTime);
        }
        finally
        {
            if (touchArea.IsAlive) touchArea.Destroy();
        }
    }

    IEnumerator<Wait> Sink(Brick brick)
    {
        brick.SetCollidersActive(false);
        brick.Transform.Find(TouchAreaName)?.Object.Destroy();
        brick.SetUpRigidbody(isKinematic: true);
        var end = brick.Transform.Position with { Y = interactionPlane.Y - SinkDepth };
        while (brick.IsAlive && Vector3.Distance(brick.Transform.Position, end) > DespawnDistance)
        {
            brick.Transform.Position = Vector3.Lerp(brick.Transform.Position, end, MathF.Min(Time.Delta * removeSpeed, 1));
            yield return Wait.Frame;
        }
        OnBrickOffscreen(brick.Object);
    }
}

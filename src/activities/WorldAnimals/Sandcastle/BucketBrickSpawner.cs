namespace Mobbi.WorldAnimals;

/// <summary>
/// A bucket that is tapped squashes, springs up and shoots out the next brick. Only one of its bricks lies about: the last one sinks into
/// the sand, unless it has been built in. Left alone, it shakes.
/// </summary>
public sealed class BucketBrickSpawner : Component, IPointerDown
{
    /// <summary>Seconds until it shakes for the first time.</summary>
    const float FirstCallDelay = 2;

    /// <summary>How deep a brick sinks, and how near to that it is gone.⧉2</summary>
    const float SinkDepth = 1.75f;
    const float DespawnDistance = .25f;

    /// <summary>Seconds for which a new brick is in the air.</summary>
    const float FlightTime = 1.2f;

    /// <summary>The part of it that fingers have then.</summary>
    const string TouchAreaName = "Reach";

    float passedTime;
    int prefabIndex;
    bool isSpawningBrick;
    bool hasBeenTapped;
    Brick? previousBrick;

    /// <summary>Seconds without a touch before it shakes.</summary>
    public float callToActionTime = 8;

    /// <summary>Answers to "Shake".</summary>
    public Animator bucketAnim = null!;

    /// <summary>What it shoots, in turn.</summary>
    public SceneObject[] brickPrefabs = [];

    public SandcastleKid sandCastleKid = null!;
    public SandcastleKid scubaGirl = null!;
    public CameoBird toucan = null!;

    /// <summary>How low and how far away the play is.</summary>
    public Vector3 interactionPlane;

    /// <summary>The share of the way that a brick sinks in a second.</summary>
    public float removeSpeed = 1.5f;

    public TransitionData transitionData = null!;

    /// <summary>Bricks fly that way.</summary>
    public Transform brickTarget = null!;

    public float brickShootForce = 5;

    /// <summary>Seconds to squash, to spring up, to settle, and for a brick to grow.⧉4</summary>
    public float bucketCompactTime = .4f;
    public float bucketExpandTime = .2f;
    public float bucketRestoreTime = .1f;
    public float brickExpandTime = .2f;

    /// <summary>How flat it gets, and how wide and then high.⧉2</summary>
    public float maxBucketCompact = .5f;
    public float maxBucketExpand = 1.25f;

    public SoundSource oneShotAudio = null!;
    public SoundClip brickFromBucketSound = null!;
    public SoundClip callToActionSound = null!;

    public bool IsThisScene => transitionData.IsActiveScene;

    /// <summary>The first finger has just come down.</summary>
    static bool UserInteracted => Pointers.Fingers is [{ IsNew: true }, ..];

    /// <summary>The child comes: there is a brick at once.</summary>
    public void OnSceneChangeCompleted()
    {
        TryShootBrick();
        passedTime = 0;
    }

    public void TryShootBrick()
    {
        if (!isSpawningBrick) Run(ShootBrick());
    }

    public void CallToAction() => bucketAnim.SetTrigger("Shake");

    /// <summary>Comes from its shaking.</summary>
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
        if (isSpawningBrick || UserInteracted || !IsThisScene) passedTime = 0;
        else if ((passedTime += Time.Delta) >= (hasBeenTapped ? callToActionTime : FirstCallDelay))
        {
            passedTime = 0;
            CallToAction();
        }
    }

    protected override void OnDestroyed() => BrickSystemManager.Instance.OrNull()?.ClearBricks();

    SceneObject GetBrickPrefab()
    {
        var next = brickPrefabs[prefabIndex];
        prefabIndex = Utils.Mod(prefabIndex + 1, brickPrefabs.Length);
        return next;
    }

    void OfferSpots(Brick brick)
    {
        sandCastleKid.AddSnapPegs(brick.SnapPegs);
        scubaGirl.AddSnapPegs(brick.SnapPegs);
    }

    void OnBrickTouch(Brick brick) => toucan.ObjectOfInterest = brick.Transform;

    // The next one is of the same kind: it was wanted.
    void OnPreviousBrickAttached(Brick brick)
    {
        brick.Connected -= OnPreviousBrickAttached;
        previousBrick = null;
        prefabIndex = Utils.Mod(prefabIndex - 1, brickPrefabs.Length);
    }

    void OnBrickOffscreen(SceneObject sceneObject)
    {
        if (!sceneObject.IsAlive || sceneObject.Get<Brick>() is not { IsAttached: false } brick) return;
        if (brick.TouchEventData is not null)
        {
            Run(LookAgain(brick));
            return;
        }
        sandCastleKid.RemoveSnapPegs(brick.SnapPegs);
        scubaGirl.RemoveSnapPegs(brick.SnapPegs);
        BrickSystemManager.Instance.RemoveBrick(brick);
        sceneObject.Destroy();
    }

    // The finger that holds it may still bring it back.
    IEnumerator<Wait> LookAgain(Brick brick)
    {
        while (brick is { IsAlive: true, TouchEventData: not null }) yield return Wait.Frame;
        if (brick.IsAlive && !brick.Require<Renderer>().IsVisible) OnBrickOffscreen(brick.Object);
    }

    IEnumerator<Wait> ShootBrick()
    {
        float low = maxBucketCompact;
        float height = maxBucketExpand;
        isSpawningBrick = true;
        try
        {
            yield return Over(bucketCompactTime, progress => Stretch(Blend.Lerp(1, height, progress), Blend.Lerp(1, low, progress)));
            yield return Over(bucketExpandTime, progress => Stretch(Blend.Lerp(height, 1, progress), Blend.Lerp(low, height, progress)));
            var brick = BrickSystemManager.Instance.SpawnBrickPrefab(GetBrickPrefab());
            brick.Touched += OnBrickTouch;
            brick.Connected += OnPreviousBrickAttached;
            OfferSpots(brick);
            brick.GetBelow<OffCameraHandler>()?.OnOffCamera += OnBrickOffscreen;
            brick.SetUpRigidbody(isKinematic: false)
                .AddImpulse((brickTarget.Position - brick.Transform.Position).Normalized() * brickShootForce);
            Run(Grow(brick));
            if (previousBrick.OrNull() is { TouchEventData: null } last) Run(Sink(last));
            previousBrick = brick;
            yield return Over(bucketRestoreTime, progress => Stretch(1, Blend.Lerp(height, 1, progress)));
        }
        finally
        {
            Stretch(1, 1);
            isSpawningBrick = false;
        }

        void Stretch(float width, float tall) => Transform.LocalScale = new(width, tall, width);
    }

    IEnumerator<Wait> Grow(Brick brick)
    {
        brick.SetCollidersActive(false);
        oneShotAudio.PlayOneShot(brickFromBucketSound);
        yield return Over(brickExpandTime, progress => brick.Transform.LocalScale = new(MathF.Max(progress, .01f)));
        brick.SetCollidersActive(true);
        // Whoever grabs at it in its flight gets it, and not the sky behind it. It does not cover the bucket.
        var reach = brick.Object.AddChild(TouchAreaName);
        reach.Touchable(new Vector3(3, 3.2f, .1f), new(0, .9f, .45f));
        try
        {
            yield return Wait.Seconds(FlightTime);
        }
        finally
        {
            if (reach.IsAlive) reach.Destroy();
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

using AudioId = Mobbi.AirplaneAdventures.FH_SceneController.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>Puts one star after the other into the sky, counts each aloud, and melts all ten into one that bursts.</summary>
public sealed class StarController : Component, FH_SceneController.ITransitionHandler
{
    public const float collectableStarCloudScale = 3.75f, zSpawnPosition = 27, targetCollectedScale = .2f;

    const float minScale = .2f, maxScale = 1.3f, xSpawnOffset = 15, minSpawnHeight = 6.5f, maxSpawnHeight = 25, delayVoNumber = 2.65f,
        celebrationDuration = 5, confettiYOffset = 8, nextStarDelay = .2f, Darkest = .55f, InSight = 5;

    public FH_SceneController game = null!;

    public NumberReader numberReader = null!;

    /// <summary>Shows a star large, with its number.</summary>
    public Animator starCollectionAnimator = null!;

    public KeyCurve collectionArc = new((0, 0), (.35f, .85f), (.6f, 1), (1, 1));

    /// <summary>The empty places of the bar, and the stars that fill them.</summary>
    public UiImage[] collectableStarsUI = [], collectableStarsFullUI = [];

    public UiImage colelctableNumber = null!, finalCollectionVignette = null!;

    /// <summary>The star that flies to its place, and in the end the big one.</summary>
    public UiImage collectableSmallStar = null!;

    public Texture colelctableStarSprite = null!, colelctableNumberSprite = null!;
    public Texture[] numberSprites = [];
    public SceneObject canvasBlocker = null!, confettiFirework = null!, starUIGroup = null!, starCloudCollectableParticle = null!;
    public Transform starCloudCollectable = null!;
    public Collider starCloudCollectableCollider = null!;
    public ParticleSystem confettiParticleStarCenter = null!;

    Coroutine? growing, flying;
    double nextFireworkAt;
    int starsAdded;

    /// <summary>A star is being shown: plane and camera wait.</summary>
    public bool IsCelebrating { get; private set; }

    public bool AllStarsCollected { get; private set; }

    public int StarCount { get; private set; }

    int MaxStars => collectableStarsUI.Length;

    Transform BigStar => collectableSmallStar.Transform;

    public void StarCollected()
    {
        IsCelebrating = canvasBlocker.IsActive = true;
        game.PlayAudio(AudioId.Item_Transition);
        CallAfter(1.3f, () => game.PlayAudio(AudioId.star_collected));
        game.Pilot?.Celebrate(true);
        game.airplane.DisableInteraction();
        HideCollectableStarCloud();
        colelctableNumber.Texture = numberSprites[StarCount++];
        if (StarCount == MaxStars) CallAfter(.6f, () => ShowFinalStar());
        else
        {
            starCollectionAnimator.SetTrigger("showStar");
            CallAfter(delayVoNumber, () => Speak(StarCount));
        }
    }

    public void CallMoveStarToTop()
    {
        SpawnStar();
        EndCelebration();
        flying = Run(MoveStarToTop(StarCount - 1));
    }

    /// <summary>A firework at a point of the canvas, unless there has just been one.</summary>
    public void CallTenCelebration(Vector3 point)
    {
        if (Time.Now < nextFireworkAt) return;
        nextFireworkAt = Time.Now + .6f;
        Speak(MaxStars);
        game.PlayAudio(AudioId.Explosion);
        confettiFirework.Copy(at: point.MoveToward(game.MainCam.Transform.Position, 2), isActive: true);
    }

    /// <summary>Beyond the edge that the plane flies toward.</summary>
    public void SpawnStar()
    {
        Vector3 place = new(0, Chance.Between(minSpawnHeight, maxSpawnHeight), zSpawnPosition);
        starCloudCollectable.Position = game.airplane.PlaneDirection > 0
            ? game.MainCam.RightEdge(place, beyond: xSpawnOffset) : game.MainCam.LeftEdge(place, beyond: xSpawnOffset);
        starCloudCollectable.LocalScale = new(collectableStarCloudScale);
        starCloudCollectableParticle.IsActive = starCloudCollectableCollider.IsEnabled = true;
    }

    /// <summary>However high the plane is by now, the star does not go by above or below the picture.</summary>
    public void BringIntoSight()
    {
        var (place, plane) = (starCloudCollectable.Position, game.airplane.Transform.Position.Y);
        float low = MathF.Max(plane - InSight, minSpawnHeight);
        starCloudCollectable.Position = place with { Y = Math.Clamp(place.Y, low, MathF.Max(plane + InSight, low)) };
    }

    public void ResetStarController()
    {
        StarCount = starsAdded = 0;
        AllStarsCollected = false;
        BigStar.LocalRotation = Quaternion.Identity;
        collectableSmallStar.Texture = colelctableStarSprite;
        for (int i = 0; i < MaxStars; i++)
        {
            collectableStarsUI[i].IsEnabled = true;
            collectableStarsFullUI[i].Transform.LocalPosition = collectableStarsUI[i].Transform.LocalPosition;
        }
        SpawnStar();
    }

    /// <summary>What has begun goes on, but whoever comes back can steer at once.</summary>
    public void OnTransitionAway() => IsCelebrating = canvasBlocker.IsActive = finalCollectionVignette.ReceivesTouches = false;

    public void Prepare() => starUIGroup.IsActive = false;

    public void OnTransitionIn() => starUIGroup.IsActive = true;

    protected override void OnCreated() => starCollectionAnimator.EventReached += _ => CallMoveStarToTop();

    void Speak(int number)
    {
        if (game.IsActiveScene) numberReader.Read(number);
    }

    void EndCelebration()
    {
        IsCelebrating = canvasBlocker.IsActive = false;
        game.Pilot?.Celebrate(false);
    }

    Coroutine HideCollectableStarCloud()
    {
        starCloudCollectableParticle.IsActive = starCloudCollectableCollider.IsEnabled = false;
        return Over(1, t => starCloudCollectable.LocalScale = new(float.Lerp(collectableStarCloudScale, .4f * Gestures.Hump(t), t)));
    }

    IEnumerator<Wait> MoveStarToTop(int slot)
    {
        collectableSmallStar.IsEnabled = true;
        game.PlayAudio(AudioId.Item_Transition);
        try
        {
            yield return Over(2, t =>
            {
                float share = Math.Clamp(collectionArc.At(t), 0, 1);
                BigStar.LocalPosition =
                    Vector3.Lerp(starCollectionAnimator.Transform.LocalPosition, collectableStarsUI[slot].Transform.LocalPosition, share);
                BigStar.LocalScale = new(targetCollectedScale * share);
            });
        }
        finally
        {
            collectableStarsUI[slot].IsEnabled = collectableSmallStar.IsEnabled = false;
            collectableStarsFullUI[slot].IsEnabled = true;
        }
    }

    Coroutine ShowFinalStar()
    {
        // The ninth may still be on its way, in the picture that the tenth needs.
        flying?.Stop();
        AllStarsCollected = finalCollectionVignette.Object.IsActive = true;
        finalCollectionVignette.ReceivesTouches = IsCelebrating;
        collectableSmallStar.IsEnabled = collectableStarsFullUI[^1].IsEnabled = true;
        BigStar.LocalScale = new(minScale);
        var start = BigStar.LocalPosition with { Y = -850 };
        return Over(.6f, t =>
        {
            finalCollectionVignette.Alpha = Darkest * t;
            BigStar.LocalPosition = (start * (1 - t)).Add(y: 400 * Gestures.Hump(t));
        }, done: () => Run(AddStar()));
    }

    IEnumerator<Wait> AddStar()
    {
        for (int i = 0; i < MaxStars; i++)
        {
            collectableStarsUI[i].IsEnabled = false;
            GoToStarCollectionPoint(collectableStarsFullUI[i]);
            game.PlayAudio(AudioId.Star_Transition);
            yield return Wait.Seconds(nextStarDelay);
        }
        game.PlayAudio(AudioId.Star_Transition);
    }

    Coroutine GoToStarCollectionPoint(UiImage star)
    {
        const float Bow = 150;
        var start = star.Transform.LocalPosition;
        return Over(.6f, t => star.Transform.LocalPosition = Vector3.Lerp(start, BigStar.LocalPosition, t).Add(y: Bow * Gestures.Hump(t)),
            done: () =>
            {
                star.IsEnabled = false;
                Restart(ref growing, ++starsAdded < MaxStars ? ScaleUpStar(starsAdded) : ExplodeStar());
            });
    }

    IEnumerator<Wait> ScaleUpStar(int count)
    {
        float start = BigStar.LocalScale.X, end = count * .1f * maxScale + minScale;
        yield return Over(.4f, t => BigStar.LocalScale = new(float.Lerp(start, end, t) + .2f * Gestures.Hump(t)));
    }

    IEnumerator<Wait> ExplodeStar()
    {
        float size = BigStar.LocalScale.X, spin = -.3f;
        collectableSmallStar.Texture = colelctableNumberSprite;
        CallTenCelebration(BigStar.Position);
        CollectionCompleteCelebration();
        yield return Spin(.3f, 0, Pulse);
        yield return Spin(.75f, spin, static _ => { });
        for (int swing = 0; swing < 3; swing++) yield return Spin(1.5f, spin = -spin, Pulse);
        yield return Spin(.75f, -spin, t =>
        {
            finalCollectionVignette.Alpha = Darkest * (1 - t);
            BigStar.LocalScale = new(size * (1 - t));
        });
        EndCelebration();
        game.airplane.CallBringToForeground();
        finalCollectionVignette.Object.IsActive = collectableSmallStar.IsEnabled = false;

        void Pulse(float t) => BigStar.LocalScale = new(size + .2f * Gestures.Hump(t));

        Wait Spin(float seconds, float degreesAFrame, Action<float> show) => Over(seconds, t =>
        {
            BigStar.Rotate(z: degreesAFrame);
            show(t);
        });
    }

    Coroutine CollectionCompleteCelebration()
    {
        game.PlayAudio(AudioId.star_reward_sequence);
        game.PlayAudio(AudioId.kids_cheer);
        canvasBlocker.IsActive = false;
        confettiParticleStarCenter.Play();
        return Over(celebrationDuration,
            _ => confettiParticleStarCenter.Transform.Position = game.airplane.Transform.Position.Add(y: confettiYOffset));
    }
}

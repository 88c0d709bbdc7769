namespace Mobbi.CreativeBuilding;

/// <summary>Confetti, stars, and all that is heard.</summary>
public partial class FreeBuildController
{
    static readonly Wait confettiDelay = Wait.Seconds(1.35f);

    /// <summary>How high the confetti in the middle begins, and how far it flies before the building.</summary>
    const float ConfettiHeight = 10, ConfettiBefore = .3f;

    /// <summary>In the middle, at the left and at the right. Each throws its confetti when it is switched on.</summary>
    public SceneObject? celebrationConfettiC, celebrationConfettiL, celebrationConfettiR;

    public SoundSource? aSourceOneShot;

    public SoundClip? explodingBlockClip, tapMoveClip, starAppearClip, starTapPlacedClip, promptClip, celebrationClip, multiBlueprintSpawn;

    /// <summary>Heard one after the other.</summary>
    public SoundClip[] confettiClip = [];

    public void PlayPromptAudio() => PlayAudio(promptClip);

    public void PlayExplodingAudio() => PlayAudio(explodingBlockClip);

    public void PlayTapAudio() => PlayAudio(tapMoveClip);

    public void PlayMultiBlueprintSpawnAudio() => PlayAudio(multiBlueprintSpawn);

    public void PlayAudio(SoundClip? clip) => aSourceOneShot.OrNone()?.PlayOneShot(clip);

    public void Celebrate()
    {
        var (place, left, right) = (Building.Transform.Position, 0f, 0f);
        if (Eye is { } eye)
        {
            left = GeometryClasses.ScreenLeftPosition(place, eye).X + screenBoundsAllowance;
            right = GeometryClasses.ScreenRightPosition(place, eye).X - screenBoundsAllowance;
        }
        float depth = place.Z - ConfettiBefore;
        Throw(celebrationConfettiC, new(place.X, ConfettiHeight, depth));
        Throw(celebrationConfettiL, new(left, place.Y, depth));
        Throw(celebrationConfettiR, new(right, place.Y, depth));
        Run(PlayConfettiAudio());
        starCollector.OrNone()?.RevealCollectableObject();
        BuildComplete = true;
        if (CurrentLevel >= MaxLevel) LevelComplete = true;
        OnComplete?.Invoke();
    }

    /// <summary>A star shows itself in the middle.</summary>
    public void HandleStarAppear() => PlayAudio(starAppearClip);

    public void HandleStarTap() => PlayAudio(starTapPlacedClip);

    /// <summary>It sets out for its slot: on to the next model.</summary>
    public void HandleStarMovedToTop()
    {
        PlayAudio(starTapPlacedClip);
        if (CurrentLevel < buildBlueprints.Length) ReferencePanel.Instance.OrNone()?.NextLevelRevealUI();
    }

    /// <summary>All stars have danced: the child may look at all that it has built.</summary>
    public void HandleCelebrationOver()
    {
        if (buildBlueprints.Length > 1) ReferencePanel.Instance.OrNone()?.LookBackThrough();
    }

    // One that still lies there from the last time is thrown anew.
    static void Throw(SceneObject? confetti, Vector3 from)
    {
        if (!confetti.IsAlive()) return;
        confetti.Transform.Position = from;
        confetti.IsActive = false;
        confetti.IsActive = true;
    }

    IEnumerator<Wait> PlayConfettiAudio()
    {
        PlayAudio(celebrationClip);
        foreach (var clip in confettiClip.Take(3))
        {
            PlayAudio(clip);
            yield return confettiDelay;
            yield return Wait.Frame;
        }
    }

    void FollowStars(CollectableObject stars)
    {
        stars.HandleTransitionIn();
        stars.OnObjectAppear += HandleStarAppear;
        stars.OnObjectTapped += HandleStarTap;
        stars.OnObjectToTopRow += HandleStarMovedToTop;
        stars.OnCelebrationComplete += HandleCelebrationOver;
    }

    void ForgetStars(CollectableObject stars)
    {
        stars.OnObjectAppear -= HandleStarAppear;
        stars.OnObjectTapped -= HandleStarTap;
        stars.OnObjectToTopRow -= HandleStarMovedToTop;
        stars.OnCelebrationComplete -= HandleCelebrationOver;
    }
}

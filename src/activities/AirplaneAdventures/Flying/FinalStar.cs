using AudioId = Mobbi.AirplaneAdventures.FH_SceneController.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>
/// Final celebration for collecting all ten stars. A large star rises into view and grows as the collected stars fly into it, then turns
/// into the number ten and explodes.
/// </summary>
sealed class FinalStar(StarController stars)
{
    const float MinScale = .2f;
    const float MaxScale = 1.3f;
    const float VignetteAlpha = .55f;

    int mergedStars;
    Coroutine? growing;

    FH_SceneController Game => stars.game;

    Transform Transform => stars.collectableSmallStar.Transform;

    UiImage Vignette => stars.finalCollectionVignette;

    public void Appear()
    {
        const float StartY = -850;
        const float ArcHeight = 400;
        Vignette.Object.IsActive = true;
        Vignette.ReceivesTouches = stars.IsCelebrating;
        stars.collectableStarsFullUI[^1].IsEnabled = true;
        stars.collectableSmallStar.IsEnabled = true;
        Transform.LocalScale = new(MinScale);
        var belowScreen = Transform.LocalPosition with { Y = StartY };
        stars.Over(.6f, t =>
        {
            Vignette.Alpha = VignetteAlpha * t;
            Transform.LocalPosition = (belowScreen * (1 - t)).Add(y: ArcHeight * TransformMath.GetHalfSine(t));
        }, onComplete: () => stars.RunCoroutine(CollectStars()));
    }

    /// <summary>Coroutine that moves the collected stars from the star bar to the large star, one by one.</summary>
    IEnumerator<Wait> CollectStars()
    {
        const float Interval = .2f;
        foreach (var (slot, star) in stars.collectableStarsUI.Zip(stars.collectableStarsFullUI))
        {
            slot.IsEnabled = false;
            Attract(star);
            Game.PlayAudio(AudioId.Star_Transition);
            yield return Wait.Seconds(Interval);
        }
        Game.PlayAudio(AudioId.Star_Transition);
    }

    void Attract(UiImage star)
    {
        const float ArcHeight = 150;
        var start = star.Transform.LocalPosition;
        stars.Over(.6f, Move, onComplete: Merge);

        void Move(float t)
        {
            var position = Vector3.Lerp(start, Transform.LocalPosition, t);
            star.Transform.LocalPosition = position.Add(y: ArcHeight * TransformMath.GetHalfSine(t));
        }

        void Merge()
        {
            star.IsEnabled = false;
            mergedStars++;
            bool isComplete = mergedStars >= stars.collectableStarsUI.Length;
            stars.Restart(ref growing, isComplete ? Explode() : Grow());
        }
    }

    IEnumerator<Wait> Grow()
    {
        const float GrowthPerStar = .1f;
        const float Bounce = .2f;
        float start = Transform.LocalScale.X;
        float end = mergedStars * GrowthPerStar * MaxScale + MinScale;
        yield return stars.Over(.4f, t => Transform.LocalScale = new(float.Lerp(start, end, t) + Bounce * TransformMath.GetHalfSine(t)));
    }

    IEnumerator<Wait> Explode()
    {
        const float SwingSpeed = .3f;
        float size = Transform.LocalScale.X;
        stars.collectableSmallStar.Texture = stars.colelctableNumberSprite;
        stars.CallTenCelebration(Transform.Position);
        stars.canvasBlocker.IsActive = false;
        RainConfetti();
        yield return Spin(seconds: .3f, 0, Pulse);
        yield return Spin(.75f, -SwingSpeed);
        yield return Spin(1.5f, SwingSpeed, Pulse);
        yield return Spin(1.5f, -SwingSpeed, Pulse);
        yield return Spin(1.5f, SwingSpeed, Pulse);
        yield return Spin(.75f, -SwingSpeed, Disappear);
        stars.EndCelebration();
        Game.airplane.CallBringToForeground();
        stars.collectableSmallStar.IsEnabled = false;
        Vignette.Object.IsActive = false;

        void Pulse(float t) => Transform.LocalScale = new(size + .2f * TransformMath.GetHalfSine(t));

        void Disappear(float t)
        {
            Vignette.Alpha = VignetteAlpha * (1 - t);
            Transform.LocalScale = new(size * (1 - t));
        }

        Wait Spin(float seconds, float degreesPerFrame, Action<float>? animate = null) => stars.Over(seconds, t =>
        {
            Transform.Rotate(z: degreesPerFrame);
            animate?.Invoke(t);
        });
    }

    /// <summary>Showers the plane with confetti and plays the sound of cheering children.</summary>
    void RainConfetti()
    {
        const float Duration = 5;
        const float Height = 8;
        Game.PlayAudio(AudioId.star_reward_sequence);
        Game.PlayAudio(AudioId.kids_cheer);
        var confetti = stars.confettiParticleStarCenter;
        confetti.Play();
        stars.Over(Duration, _ => confetti.Transform.Position = Game.airplane.Transform.Position.Add(y: Height));
    }
}

using AudioId = Mobbi.FoodFun.TimeToBakeController.AudioId;

namespace Mobbi.FoodFun;

/// <summary>
/// Mixer of the baking game. Drops into view and takes the bowl. Each tap makes it run for another second, and repeated taps speed it up.
/// After <see cref="RequiredMixingSeconds"/> seconds of mixing, it returns the bowl and leaves.
/// </summary>
public sealed class MixerController : BakingComponent, IPointerDown
{
    /// <summary>Mixing time needed to finish the batter, in seconds.</summary>
    public const float RequiredMixingSeconds = 7.5f;

    /// <summary>Frequency ratio of a semitone. The mixer's pitch rises by this factor with each speed level.</summary>
    const float PitchStep = 1.0594631f;

    /// <summary>Running time after a tap, in seconds.</summary>
    const float RunSeconds = 1;

    /// <summary>Delay before the mixer drops into view, in seconds.</summary>
    const float EntryDelay = 1.5f;

    /// <summary>Speed level above which the mixer's pitch and shaking no longer increase.</summary>
    internal const int MaxEffectSpeed = 5;

    /// <summary>Angle of the mixer's raised head, in degrees.</summary>
    const float RaisedAngle = -42;

    /// <summary>Time needed to raise or lower the mixer's head, in seconds.</summary>
    const float HeadSeconds = .45f;

    /// <summary>Visible part of the mixer, used for animation.</summary>
    public Transform mixer = null!;

    public Transform head = null!;
    public Transform whisk = null!;

    public Transform mixerBowlPosition = null!;
    public Splatters splatters = null!;

    Coroutine? idleStop;
    double nextSpeedUpTime;

    public bool IsMixingComplete => MixingTime >= RequiredMixingSeconds;

    /// <summary>Whether the mixer is ready to run, with the bowl in place and the head lowered.</summary>
    public bool IsReady { get; private set; }

    public bool IsMixing => MixerSpeed > 0;

    /// <summary>Current speed level. Increases with repeated taps, and is 0 while the mixer is stopped.</summary>
    public int MixerSpeed { get; private set; }

    /// <summary>Total mixing time so far, in seconds.</summary>
    public float MixingTime { get; private set; }

    MixerMotion Motion => field ??= new(this);

    static MixingBowl Bowl => Game.mixingBowl;

    bool IsBowlInPosition => Bowl.Transform.Parent == mixerBowlPosition;

    public void ResetValues()
    {
        HideMixer();
        MixingTime = 0;
    }

    void HideMixer()
    {
        StopMixer();
        mixer.SetLocalTransform(default, Quaternion.Identity, Vector3.One);
        splatters.Clear();
        mixer.Object.IsActive = false;
    }

    void StopMixer()
    {
        StopCoroutines();
        StopMixing();
        splatters.StopCoroutines();
        IsReady = false;
    }

    void StopMixing()
    {
        MixerSpeed = 0;
        Game.audioAsset.Stop(AudioId.Mixer_Loop, fadeDuration: .25f);
    }

    /// <summary>
    /// Shows the mixer. If the player left the scene during mixing, it reappears with the bowl in place, and the mixing time so far still
    /// counts.
    /// </summary>
    public void InitializeMixer()
    {
        HideMixer();
        RunCoroutine(RunMixing());
    }

    IEnumerator<Wait> RunMixing()
    {
        yield return Wait.Seconds(EntryDelay);
        yield return Wait.For(IsBowlInPosition ? EnterWithBowl() : EnterAndTakeBowl());
        IsReady = true;
        RunCoroutine(SpawnSplatters());
        yield return Wait.For(CountMixingTime());
        IsReady = false;
        StopMixing();
        Game.PlayAudio(AudioId.Mixing_Complete);
        yield return MixerCompleteEnlarge();
        yield return RaiseHead();
        yield return MoveBowlToSide();
        yield return LiftMachineOut(mixer);
        Game.CallOvenHandler();
    }

    IEnumerator<Wait> EnterWithBowl()
    {
        // The player may have left while the bowl was still hopping into the mixer.
        Bowl.Transform.AttachTo(mixerBowlPosition);
        SetHeadAngle(0);
        yield return DropMachineIn(mixer);
    }

    IEnumerator<Wait> EnterAndTakeBowl()
    {
        yield return MoveBowlToSide();
        SetHeadAngle(RaisedAngle);
        yield return DropMachineIn(mixer);
        yield return Wait.For(MoveBowlToMixer());
    }

    internal void SetHeadAngle(float degrees) => head.LocalEulerAngles = new(0, 0, degrees);

    Wait MoveBowlToSide() => Bowl.HopTo(Game.BowlToTheSide, seconds: .7f, Vector3.UnitY);

    IEnumerator<Wait> MoveBowlToMixer()
    {
        yield return Wait.Seconds(.6f);
        yield return Bowl.HopTo(mixerBowlPosition, seconds: .5f, new(0, 175 * Unit, 0));
        Game.PlayAudio(AudioId.Oven_Door_Close);
        yield return LowerHead();
    }

    Wait LowerHead() => Over(HeadSeconds, progress => SetHeadAngle(RaisedAngle * (1 - Easing.Bounce.Out(progress))));

    IEnumerator<Wait> SpawnSplatters()
    {
        while (!IsMixingComplete)
        {
            if (MixerSpeed >= 2) splatters.ShowSplatters(2, Game.ActiveChoice!.CakeSplatterColours);
            yield return Wait.Seconds(2.5f);
        }
    }

    IEnumerator<Wait> CountMixingTime()
    {
        yield return Wait.Seconds(1);
        while (!IsMixingComplete)
        {
            if (IsMixing) MixingTime += Time.Delta;
            Bowl.SetMixingProgress(MathF.Min(MixingTime / RequiredMixingSeconds, 1), Game.ActiveChoice!.CakeSplatterColours[0]);
            yield return Wait.NextFrame;
        }
    }

    Wait MixerCompleteEnlarge() => Over(.5f, progress => mixer.LocalScale = new(1 + .2f * Curves.Arc(progress)));

    Wait RaiseHead() => Over(HeadSeconds, progress => SetHeadAngle(RaisedAngle * Easing.Back.Out(progress)));

    /// <summary>Lifts the mixer off-screen, along with the bowl if it is in place.</summary>
    public void CallMixerAnimationOutro()
    {
        StopMixer();
        LiftMachineOut(mixer);
    }

    public void OnPointerDown(PointerEvent pointer) => CallMixing();

    public void CallMixing()
    {
        if (IsMixingComplete || !mixer.Object.IsActive) return;
        Game.ResetTimeout();
        if (!IsMixing) Game.PlayAudio(AudioId.Mixer_Loop);
        if (!IsMixing || Time.Now >= nextSpeedUpTime) IncreaseSpeed();
        After(ref idleStop, RunSeconds, StopIdleMixer);
    }

    void IncreaseSpeed()
    {
        nextSpeedUpTime = Time.Now + 1;
        MixerSpeed++;
        var sound = Game.audioAsset.GetAudioSource(nameof(AudioId.Mixer_Loop));
        sound?.Pitch = MathF.Pow(PitchStep, Math.Min(MixerSpeed, MaxEffectSpeed));
    }

    void StopIdleMixer()
    {
        StopMixing();
        Game.ResetTimeout();
    }

    public void MixerTimeout()
    {
        const float MaxAngle = 5, SwingCount = 3;
        if (!IsReady || IsMixing) return;
        Game.PlayAudio(AudioId.time_out_prompt);
        Over(.9f, progress => mixer.LocalEulerAngles = new(0, 0, MaxAngle * Curves.SineWave(progress, SwingCount) * (1 - progress)));
    }

    /// <summary>Briefly shrinks the mixer as it flings out a batter splatter.</summary>
    public void ShinkMixerHitEffect() =>
        Over(.2f, progress => mixer.LocalScale = new(1 - .045f * Curves.Arc(progress)));

    /// <summary>Briefly shakes the mixer when a batter splatter hits the screen.</summary>
    public void ShakeCamera() => Over(.1f, progress => mixer.LocalPosition = progress < 1 ? GetRandomOffset() : default);

    static Vector3 GetRandomOffset() => new Vector3(GameRandom.Range(-10, 10f), GameRandom.Range(-10, 10f), 0) * Unit;

    protected override void OnUpdate()
    {
        if (!IsMixing) return;
        Motion.TurnWhisk();
        if (IsReady) Motion.ShakeHead();
    }
}

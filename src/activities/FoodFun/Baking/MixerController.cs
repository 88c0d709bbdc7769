using AudioId = Mobbi.FoodFun.TimeToBakeController.AudioId;

namespace Mobbi.FoodFun;

/// <summary>
/// The mixer. It drops in, takes the bowl, and runs for a second after each tap, faster the longer that goes on. After seven and a half
/// seconds of running it hands the bowl on and leaves.
/// </summary>
public sealed class MixerController : BakingComponent, IPointerDown
{
    public const float MixingNeeded = 7.5f;

    /// <summary>A semitone: so much higher it sounds with each step of speed.</summary>
    const float Scale = 1.0594631f;

    /// <summary>Degrees of the head when it is up, and the height from which the mixer drops.⧉2</summary>
    const float RaisedAngle = -42;
    const float DropHeight = 14;

    /// <summary>The machine, which drops and is squashed, and its moving parts.⧉3</summary>
    public Transform mixer = null!;
    public Transform head = null!;
    public Transform whisk = null!;

    public Transform mixerBowlPosition = null!;
    public Splatters splatters = null!;

    Coroutine? mixerIdle;
    double speedsUpFrom;
    bool isBowlInPosition;

    public bool IsMixingComplete => MixingTime >= MixingNeeded;

    /// <summary>The bowl is in, and the head is down.</summary>
    public bool IsReady { get; private set; }

    public bool IsMixing => MixerSpeed > 0;

    public int MixerSpeed { get; private set; }

    public float MixingTime { get; private set; }

    static MixingBowl Bowl => Game.mixingBowl;

    public void ResetValues()
    {
        SetUpMixer();
        splatters.Clear();
        MixingTime = 0;
        mixer.Object.IsActive = false;
        isBowlInPosition = false;
    }

    public void InitializeMixer()
    {
        SetUpMixer();
        splatters.Clear();
        mixer.Object.IsActive = false;
        Run(MixingStage());
    }

    /// <summary>With the bowl, if that is in it.</summary>
    public void CallMixerAnimationOutro()
    {
        Halt();
        isBowlInPosition = Bowl.Transform.Parent == mixerBowlPosition;
        Disappear();
    }

    public void OnPointerDown(PointerEvent pointer) => CallMixing();

    public void CallMixing()
    {
        if (IsMixingComplete || !mixer.Object.IsActive) return;
        Game.ResetTimeout();
        if (!IsMixing) Game.PlayAudio(AudioId.Mixer_Loop);
        if (Time.Now >= speedsUpFrom || !IsMixing)
        {
            speedsUpFrom = Time.Now + 1;
            MixerSpeed++;
            Game.audioAsset.GetAudioSource(nameof(AudioId.Mixer_Loop))?.Pitch = MathF.Pow(Scale, Math.Min(MixerSpeed, 5));
        }
        mixerIdle?.Stop();
        mixerIdle = MixerIdleTrigger();
    }

    public void MixerTimeout()
    {
        if (!IsReady || IsMixing) return;
        Game.PlayAudio(AudioId.time_out_prompt);
        Over(.9f, progress => mixer.LocalAngles = new(0, 0, 5 * Curves.Swing(progress, 3) * (1 - progress)));
    }

    /// <summary>Recoils, as a splatter flies out of it.</summary>
    public void ShinkMixerHitEffect() =>
        Over(.2f, progress => mixer.LocalScale = new(1 - .045f * Curves.Arc(progress)));

    /// <summary>Trembles, as a splatter hits the picture.</summary>
    public void ShakeCamera() => Over(.1f,
        progress => mixer.LocalPosition = progress < 1 ? new Vector3(Chance.Range(-10, 10f), Chance.Range(-10, 10f), 0) * Unit : default);

    protected override void OnUpdate()
    {
        if (!IsMixing) return;
        whisk.Rotate(y: (300 + 160 * Math.Min(MixerSpeed, 8)) * Time.Delta);
        if (IsReady) head.LocalAngles = new(0, 0, .25f * Math.Min(MixerSpeed, 5) * Curves.Swing((float)Time.Now, 11));
    }

    void SetUpMixer()
    {
        Halt();
        mixer.SetLocal(default, Quaternion.Identity, Vector3.One);
    }

    void Halt()
    {
        StopCoroutines();
        StopMixing();
        splatters.StopCoroutines();
        IsReady = false;
    }

    void StopMixing()
    {
        MixerSpeed = 0;
        Game.audioAsset.Stop(AudioId.Mixer_Loop, .25f);
    }

    IEnumerator<Wait> MixingStage()
    {
        yield return Wait.Seconds(1.5f);
        if (!isBowlInPosition) yield return MoveBowlToSide();
        head.LocalAngles = new(0, 0, isBowlInPosition ? 0 : RaisedAngle);
        yield return DropMixer();
        if (!isBowlInPosition) yield return Wait.For(MoveBowlToMixer());
        IsReady = true;
        Run(SpawningSplatter());
        yield return Wait.For(MixingTimer());
        IsReady = false;
        StopMixing();
        Game.PlayAudio(AudioId.Mixing_Complete);
        yield return MixerCompleteEnlarge();
        yield return Over(.45f, progress => head.LocalAngles = new(0, 0, RaisedAngle * Easing.Back.Out(progress)));
        yield return MoveBowlToSide();
        yield return Disappear();
        Game.CallOvenHandler();
    }

    Coroutine MixerIdleTrigger() => After(1, () =>
    {
        StopMixing();
        Game.ResetTimeout();
    });

    Wait MixerCompleteEnlarge() => Over(.5f, progress => mixer.LocalScale = new(1 + .2f * Curves.Arc(progress)));

    Wait MoveBowlToSide() => Bowl.HopTo(Game.BowlToTheSide, .7f, Vector3.UnitY);

    Wait DropMixer()
    {
        mixer.Object.IsActive = true;
        Game.PlayAudio(AudioId.Item_Transition);
        return Over(.7f, progress => mixer.LocalPosition = new(0, DropHeight * (1 - Easing.Bounce.Out(progress)), 0));
    }

    IEnumerator<Wait> MoveBowlToMixer()
    {
        yield return Wait.Seconds(.6f);
        yield return Bowl.HopTo(mixerBowlPosition, .5f, new(0, 175 * Unit, 0));
        isBowlInPosition = true;
        Game.PlayAudio(AudioId.Oven_Door_Close);
        yield return Over(.45f, progress => head.LocalAngles = new(0, 0, RaisedAngle * (1 - Easing.Bounce.Out(progress))));
    }

    IEnumerator<Wait> MixingTimer()
    {
        yield return Wait.Seconds(1);
        while (!IsMixingComplete)
        {
            if (IsMixing) MixingTime += Time.Delta;
            Bowl.ShowMixed(MathF.Min(MixingTime / MixingNeeded, 1), Game.ActiveChoice!.CakeSplatterColours[0]);
            yield return Wait.Frame;
        }
    }

    IEnumerator<Wait> SpawningSplatter()
    {
        while (!IsMixingComplete)
        {
            if (MixerSpeed >= 2) splatters.Throw(2, Game.ActiveChoice!.CakeSplatterColours);
            yield return Wait.Seconds(2.5f);
        }
    }

    Coroutine Disappear()
    {
        float from = mixer.LocalPosition.Y;
        return Over(.4f, progress => mixer.LocalPosition = new(0, Blend.Lerp(from, DropHeight, MathF.Max(Easing.Back.In(progress), 0)), 0),
            onComplete: () => mixer.Object.IsActive = false);
    }
}

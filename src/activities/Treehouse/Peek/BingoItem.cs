using Toybox.Toys.Cards;

namespace Mobbi.Treehouse;

/// <summary>
/// Window of the house with an animal, object or figure hidden behind it. All windows share the same options, and no option is behind two
/// windows at once.
/// </summary>
public sealed class BingoItem : AbstractBingoItem
{
    /// <summary>
    /// Duration of each half of the swap animation, in seconds. The old animal, object or figure is squashed flat, then the new one pops
    /// up.
    /// </summary>
    public float duration = .25f;

    public Flap flap = null!;

    /// <summary>Parent of the hidden animal, object or figure. Squashed flat while its child is swapped.</summary>
    public Transform stage = null!;

    Coroutine? behaviour;

    public event Action<BingoItem>? OnHandleTouch;

    /// <summary>Animal, object or figure hidden behind this window, or null before the first one.</summary>
    public SceneObject? Value { get; private set; }

    /// <summary>Whether the player has chosen this window and the answer is still to be checked.</summary>
    public bool IsChosen { get; set; }

    /// <summary>
    /// Whether the window is still open after a wrong answer. Until it closes, further taps on it do not count as answers.
    /// </summary>
    public bool IsWrongAnswer { get; set; }

    static float LightDelay => Controller_PEEK.Instance.lightDelay;

    protected override void OnCreated() => this.Require<MobbiTouchInput>().OnTouchOrLenientTap += (_, _, type) =>
    {
        if (type == MobbiTouchInputType.Tap) OnHandleTouch?.Invoke(this);
    };

    public void SetOption(int option)
    {
        ID = option;
        Tweening.Kill(stage);
        stage.ScaleTo(new Vector3(1, .1f, 1), duration).WhenDone(() => ShowOption(option));
    }

    void ShowOption(int option)
    {
        Value = options[option];
        animator = Value.Get<Animator>();
        Value.Transform.SetParent(stage, keepWorld: false);
        Value.Transform.LocalPosition = default;
        Value.Transform.LocalEulerAngles = HiddenCharacters.GetRotation(Value.Name);
        Value.IsActive = true;
        stage.ScaleTo(1, duration);
    }

    /// <summary>Runs a coroutine on this window, replacing any that is still running.</summary>
    public void RunBehaviour(IEnumerator<Wait> steps) => Restart(ref behaviour, steps);

    public void Reset()
    {
        behaviour?.Stop();
        IsChosen = false;
        IsWrongAnswer = false;
    }

    /// <summary>Turns on the light behind the window, then opens the shutter.</summary>
    /// <param name="sound">Sound of the opening shutter.</param>
    public IEnumerator<Wait> Open(string sound)
    {
        flap.TurnLightOn();
        yield return Wait.Seconds(LightDelay);
        if (flap.Open()) Sound.PlayIfIdle(sound, Transform);
    }

    /// <summary>Closes the shutter, then turns off the light behind the window.</summary>
    /// <param name="playEffect">Whether the shutter plays its closing effect.</param>
    public IEnumerator<Wait> Close(bool playEffect)
    {
        IsWrongAnswer = false;
        bool isShut = false;
        if (flap.Close(() => isShut = true, playEffect)) yield return Wait.Until(() => isShut);
        yield return Wait.Seconds(LightDelay);
        flap.TurnLightOff();
    }

    public void CloseInstantly()
    {
        Reset();
        flap.Shut();
        flap.TurnLightOff();
    }
}

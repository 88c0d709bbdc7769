using Toybox.Toys.Cards;

namespace Mobbi.Treehouse;

/// <summary>
/// Component for a window of the house, behind which an animal, an object or a figure is hidden. All windows share the same options, and
/// each option is behind at most one window.
/// </summary>
public sealed class BingoItem : AbstractBingoItem
{
    /// <summary>
    /// Duration of each half of the animation that replaces the hidden object, in seconds: first the old object is flattened, then the new
    /// one unfolds.
    /// </summary>
    public float duration = .25f;

    public Flap flap = null!;

    /// <summary>Parent of the hidden animal, object or figure. Flattened while its child is replaced.</summary>
    public Transform stage = null!;

    Coroutine? behaviour;

    public event Action<BingoItem>? OnHandleTouch;

    /// <summary>Animal, object or figure that is hidden behind this window, or null if there has been none yet.</summary>
    public SceneObject? Value { get; private set; }

    /// <summary>Whether the player has chosen this window and the answer has not been evaluated yet.</summary>
    public bool IsChosen { get; set; }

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

    /// <summary>Runs a coroutine on this window. Stops the previous coroutine.</summary>
    public void RunBehaviour(IEnumerator<Wait> steps) => Restart(ref behaviour, steps);

    public void Reset()
    {
        behaviour?.Stop();
        IsChosen = false;
    }

    /// <summary>Switches on the light behind the window, and then opens its shutter.</summary>
    public IEnumerator<Wait> Open(string sound)
    {
        flap.TurnLightOn();
        yield return Wait.Seconds(LightDelay);
        if (flap.Open()) Sound.PlayIfIdle(sound, Transform);
    }

    /// <summary>Closes the window's shutter, and then switches off the light behind it.</summary>
    public IEnumerator<Wait> Close(bool playEffect)
    {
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

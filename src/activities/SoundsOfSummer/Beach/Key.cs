namespace Mobbi.SoundsOfSummer;

/// <summary>
/// Component for a key of the huge keyboard. The player can tap it, or put the figure Mirel on it. Mirel jumps home after a few seconds.
/// </summary>
public sealed class Key : Component
{
    public SUMM_Instrument_Selector instrument = null!;

    /// <summary>Number of the key on the keyboard, from 1 on the left to 8.</summary>
    public int keyId = 1;

    /// <summary>Name of the note that the key plays, from A to G.</summary>
    public string keyName = "C";

    /// <summary>Transform of the part that moves down when the key is pressed.</summary>
    public Transform keyTransform = null!;

    /// <summary>Attach point on the key, on which the figure Mirel stands.</summary>
    public AttachPoint attachPoint = null!;

    /// <summary>Attach point beside the keyboard to which the figure Mirel jumps home.</summary>
    public AttachPoint originalAttachPoint = null!;
    public Tottle_SOSU Mirel = null!;
    public float pushDownDistance = .2f;

    /// <summary>Duration of each movement of the pressed key, down and then back up, in seconds.</summary>
    public float pushDownDuration = .1f;

    /// <summary>Time that the figure Mirel stays on the key before she jumps home, in seconds.</summary>
    public float onKeyTime = 3;

    readonly MirelVisit mirelVisit;
    Vector3 initialPosition;
    Coroutine? pushAnimation;

    /// <summary>One-based number of the variation that the key played last. Each note has been recorded in several variations.</summary>
    int variation = 1;

    public Key() => mirelVisit = new(this);

    /// <summary>Whether the figure Mirel has been on the key at least once.</summary>
    public bool MirelOnKey => mirelVisit.HasBeenOnKey;

    /// <summary>Name of the sound that the next press of the key plays.</summary>
    public string NextSound => SFX.NoteName(instrument.keyMode, keyId, keyName, NextVariation);

    /// <summary>One-based number of the variation of the note that the next press of the key plays.</summary>
    int NextVariation => variation < instrument.maxVariations ? variation + 1 : 1;

    protected override void OnStarted()
    {
        initialPosition = keyTransform.LocalPosition;
        mirelVisit.Subscribe();
    }

    protected override void OnDestroyed() => mirelVisit.Unsubscribe();

    public void HandleTouch(PointerEvent? pointer, float value, MobbiTouchInputType type)
    {
        if (type is not (MobbiTouchInputType.Tap or MobbiTouchInputType.DragBegin)) return;
        ResetSceneTimeout();
        PressKey();
    }

    internal static void ResetSceneTimeout() => SceneController_SUMM.Instance.ResetTimeout();

    public void PressKey()
    {
        mirelVisit.HandleKeyPressed();
        PlayNote();
    }

    /// <summary>Plays the next recorded variation of the key's note, and animates the key press.</summary>
    public void PlayNote()
    {
        string sound = NextSound;
        variation = NextVariation;
        Sound.Restart(sound, Transform);
        Sound.Preload(NextSound);
        Restart(ref pushAnimation, AnimateKeyPush());
        instrument.CurrentInstrument.Pulse();
    }

    IEnumerator<Wait> AnimateKeyPush()
    {
        yield return MoveTo(initialPosition.Y - pushDownDistance);
        yield return MoveTo(initialPosition.Y);
    }

    Wait MoveTo(float height)
    {
        float startHeight = keyTransform.LocalPosition.Y;
        return Over(pushDownDuration, progress =>
        {
            float currentHeight = Blend.Lerp(startHeight, height, Easing.Quadratic.Out(progress));
            keyTransform.LocalPosition = initialPosition with { Y = currentHeight };
        });
    }

    protected override void OnUpdate() => mirelVisit.Update();
}

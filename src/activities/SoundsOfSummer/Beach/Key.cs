namespace Mobbi.SoundsOfSummer;

/// <summary>Key of the giant keyboard. Plays its note when the player taps it or puts the figure Mirel on it.</summary>
public sealed class Key : Component
{
    public SUMM_Instrument_Selector instrument = null!;

    /// <summary>One-based number of the key, from 1 on the left to 8 on the right.</summary>
    public int keyId = 1;

    /// <summary>Note name of the key, from A to G.</summary>
    public string keyName = "C";

    /// <summary>Transform that moves down when the key is pressed.</summary>
    public Transform keyTransform = null!;

    /// <summary>Attach point on the key for the figure Mirel.</summary>
    public AttachPoint attachPoint = null!;

    /// <summary>Home attach point of the figure Mirel, beside the keyboard.</summary>
    public AttachPoint originalAttachPoint = null!;
    public Tottle_SOSU Mirel = null!;
    public float pushDownDistance = .2f;

    /// <summary>Duration of each half of the key press animation (down, then up), in seconds.</summary>
    public float pushDownDuration = .1f;

    /// <summary>How long the figure Mirel stays on the key after its last note before she jumps home, in seconds.</summary>
    public float onKeyTime = 3;

    readonly MirelVisit mirelVisit;
    Vector3 initialPosition;
    Coroutine? pushAnimation;

    /// <summary>
    /// One-based number of the most recently played recording of the key's note. Each note has several recorded variations.
    /// </summary>
    int variation = 1;

    public Key() => mirelVisit = new(this);

    /// <summary>Whether the figure Mirel has been on the key at least once.</summary>
    public bool MirelOnKey => mirelVisit.HasBeenOnKey;

    /// <summary>Name of the sound for the next key press.</summary>
    public string NextSound => SFX.NoteName(instrument.keyMode, keyId, keyName, NextVariation);

    /// <summary>One-based number of the recorded variation for the next key press.</summary>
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
        // Otherwise, a short drag also counts as a tap, and plays a second note.
        if (type == MobbiTouchInputType.DragBegin) pointer?.CanClick = false;
        ResetSceneTimeout();
        PressKey();
    }

    internal static void ResetSceneTimeout() => SceneController_SUMM.Instance.ResetTimeout();

    public void PressKey()
    {
        mirelVisit.HandleKeyPressed();
        PlayNote();
    }

    /// <summary>Plays the next recorded variation of the key's note, with the key press animation.</summary>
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

namespace Mobbi;

/// <summary>A prop whose parts spin when it is tapped. Three quick taps make them spin longer and faster, with all sounds.</summary>
public class SceneObjectClickSpin : Component, IPointerDown, IPointerUp, IPointerClick
{
    /// <summary>Degrees in a frame for the first part.</summary>
    const float Speed = 6.5f, MultiSpeed = 10;

    /// <summary>Seconds within which the next tap belongs to the ones before.</summary>
    const float TapTime = .5f;

    /// <summary>Seconds of a spin, and until the next part stops.</summary>
    const float SpinTime = 1, MultiSpinTime = 1.5f, NextStop = .2f;

    /// <summary>Seconds from one sound to the next.</summary>
    const float Delay = .45f;

    public SoundSource? aSource;

    public SoundClip[] aClip = [];

    /// <summary>Or, by name, what is heard at each tap.</summary>
    public string tapSound = "";

    public float rotationSpeed = Speed;

    /// <summary>What its parts turn about: upright ones spin about y, propellers about z.</summary>
    public Vector3 axis = Vector3.UnitY;

    readonly List<Transform> spinObjects = [];
    bool isMultiSpin, isHeld;
    int tapCount;
    Coroutine? tapTimer;

    public virtual void OnPointerDown(PointerEvent eventData) => isHeld = isMultiSpin;

    public virtual void OnPointerUp(PointerEvent eventData) => isHeld = false;

    public virtual void OnPointerClick(PointerEvent eventData)
    {
        CameraEffects.Instance.OrNull()?.ResetCamera();
        if (isMultiSpin) return;
        tapCount++;
        After(ref tapTimer, TapTime, () => tapCount = 0);
        rotationSpeed = Speed;
        aSource.OrNull()?.PlayOneShot(aClip.RandomElement());
        Sound.Play(tapSound, Transform);
        Run(Spin(SpinTime));
        if (tapCount < 3) return;
        tapCount = 0;
        isMultiSpin = true;
        rotationSpeed = MultiSpeed;
        Run(PlayAll());
        Run(Spin(MultiSpinTime));
    }

    protected override void OnStarted() => spinObjects.AddRange(Transform.Children);

    // Its routines have ended, whatever they were about to end.
    protected override void OnDisabled()
    {
        isMultiSpin = isHeld = false;
        tapCount = 0;
    }

    // One part after the other stops, the first one first. A finger keeps the rest going.
    IEnumerator<Wait> Spin(float duration)
    {
        for (int first = 0; first <= spinObjects.Count; first++)
        {
            double end = Time.Now + (first == 0 ? duration : NextStop);
            do
            {
                var turn = axis * (rotationSpeed / (first + 1));
                for (int i = first; i < spinObjects.Count; i++) spinObjects[i].Rotate(turn.X, turn.Y, turn.Z);
                yield return Wait.Frame;
            }
            while (isHeld || Time.Now < end);
        }
        isMultiSpin = false;
    }

    IEnumerator<Wait> PlayAll()
    {
        foreach (var clip in aClip)
        {
            aSource.OrNull()?.PlayOneShot(clip);
            yield return Wait.Seconds(Delay);
        }
    }
}

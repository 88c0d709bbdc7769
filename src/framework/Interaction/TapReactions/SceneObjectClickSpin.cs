namespace Mobbi;

/// <summary>Spins the object's children when it is tapped. Three quick taps start a faster, longer multi-spin.</summary>
public class SceneObjectClickSpin : Component, IPointerDown, IPointerUp, IPointerClick
{
    /// <summary>Initial spin speed of the children after a tap, in degrees per frame. It drops each time one of them stops.</summary>
    const float NormalSpeed = 6.5f;

    /// <summary>Initial spin speed of the children during a multi-spin, in degrees per frame.</summary>
    const float MultiSpinSpeed = 10;

    /// <summary>Maximum interval between the taps that start a multi-spin, in seconds.</summary>
    const float TapInterval = .5f;

    const int TapsForMultiSpin = 3;

    /// <summary>Time until the first child stops spinning after a tap, in seconds.</summary>
    const float SpinSeconds = 1;

    /// <summary>Time until the first child stops spinning during a multi-spin, in seconds.</summary>
    const float MultiSpinSeconds = 1.5f;

    /// <summary>Interval at which the other children stop spinning, one after the other, in seconds.</summary>
    const float StopInterval = .2f;

    /// <summary>Interval between the sounds of a multi-spin, in seconds.</summary>
    const float SoundInterval = .45f;

    public SoundSource? aSource;

    public SoundClip[] aClip = [];

    /// <summary>ID of the sound played on each tap. Empty for none.</summary>
    public string tapSound = "";

    public float rotationSpeed = NormalSpeed;

    /// <summary>Rotation axis of the spinning children, in their local space.</summary>
    public Vector3 axis = Vector3.UnitY;

    readonly List<Transform> spinObjects = [];
    bool isMultiSpin;

    // Whether the object is touched during a multi-spin, which then does not end.
    bool isHeld;
    int tapCount;
    Coroutine? tapTimer;

    protected override void OnStarted() => spinObjects.AddRange(Transform.Children);

    public virtual void OnPointerDown(PointerEvent pointer) => isHeld = isMultiSpin;

    public virtual void OnPointerUp(PointerEvent pointer) => isHeld = false;

    public virtual void OnPointerClick(PointerEvent pointer)
    {
        CameraEffects.Instance.AliveOrNull()?.ResetCamera();
        if (isMultiSpin) return;
        tapCount++;
        After(ref tapTimer, TapInterval, () => tapCount = 0);
        StartSpin();
        if (tapCount >= TapsForMultiSpin) StartMultiSpin();
    }

    void StartSpin()
    {
        rotationSpeed = NormalSpeed;
        aSource.AliveOrNull()?.PlayOneShot(aClip.RandomElement());
        Sound.Play(tapSound, Transform);
        RunCoroutine(Spin(SpinSeconds));
    }

    void StartMultiSpin()
    {
        tapCount = 0;
        isMultiSpin = true;
        rotationSpeed = MultiSpinSpeed;
        RunCoroutine(PlayAllClips());
        RunCoroutine(Spin(MultiSpinSeconds));
    }

    IEnumerator<Wait> PlayAllClips()
    {
        foreach (var clip in aClip)
        {
            aSource.AliveOrNull()?.PlayOneShot(clip);
            yield return Wait.Seconds(SoundInterval);
        }
    }

    // Coroutine that spins the child objects. They stop spinning one after the other. During a multi-spin, they do not stop while the
    // object is touched.
    IEnumerator<Wait> Spin(float duration)
    {
        double nextStopTime = Time.Now + duration;
        for (int stoppedCount = 0; stoppedCount <= spinObjects.Count; stoppedCount++)
        {
            do
            {
                RotateSpinObjects(stoppedCount);
                yield return Wait.NextFrame;
            }
            while (isHeld || Time.Now < nextStopTime);
            nextStopTime = Time.Now + StopInterval;
        }
        isMultiSpin = false;
    }

    // Rotates the children that have not stopped yet. The more have stopped, the slower the others are.
    void RotateSpinObjects(int stoppedCount)
    {
        var rotation = axis * (rotationSpeed / (stoppedCount + 1));
        for (int i = stoppedCount; i < spinObjects.Count; i++) spinObjects[i].Rotate(rotation.X, rotation.Y, rotation.Z);
    }

    // The coroutines that would reset the state have stopped, so reset it here.
    protected override void OnDisabled()
    {
        isMultiSpin = false;
        isHeld = false;
        tapCount = 0;
    }
}

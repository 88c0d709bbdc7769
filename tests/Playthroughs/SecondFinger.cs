namespace Toybox.Playthroughs;

/// <summary>
/// Second finger of the simulated player. While the first finger drags, rubs or holds an object, the second one taps the same object and
/// the background in turn. The gesture of the first finger must continue.
/// </summary>
sealed class SecondFinger(TrialRun run, int seed)
{
    // Pointer ID that no other simulated finger uses.
    const int Id = 9;

    // Time between the press of the first finger and that of the second, in seconds.
    const float Delay = .2f;

    const float TapSeconds = .1f;

    // Time between two taps of the second finger, in seconds.
    const float Interval = .7f;

    readonly Random random = new(seed);

    // Number of frames for which the first finger has been on the screen.
    int frames;
    bool isDown;
    bool hasTappedObject;

    /// <summary>Presses or lifts the finger. Must be called once per frame.</summary>
    public void Update()
    {
        frames = run.Fingers.Count == 1 ? frames + 1 : 0;
        int frameOfTap = (frames - TrialRun.FramesIn(Delay)) % TrialRun.FramesIn(Interval);
        if (isDown && (frames == 0 || frameOfTap == TrialRun.FramesIn(TapSeconds))) Lift();
        else if (!isDown && frameOfTap == 0) TapNext();
    }

    void TapNext()
    {
        hasTappedObject = !hasTappedObject;
        var first = run.Fingers[0];
        if (!hasTappedObject) TryPressBackground();
        else if (IsOnHeldObject(first)) Press(first.Pixel);
    }

    // Whether a finger is still on the object that it drags or holds. The object may lag behind, and leave the finger on an exit button.
    static bool IsOnHeldObject(Finger finger)
    {
        var pointer = Pointers.Fingers.FirstOrDefault(pointer => pointer.Id == finger.Id);
        return Visibility.FindListenerAt(finger.Pixel) is { } touched && (touched == pointer?.Dragged || touched == pointer?.Pressed);
    }

    void TryPressBackground()
    {
        const int Attempts = 40;
        for (int attempt = 0; attempt < Attempts; attempt++)
        {
            var position = new Vector2(random.NextSingle(), random.NextSingle()) * Screen.Size;
            if (!IsBackground(position)) continue;
            Press(position);
            return;
        }
    }

    void Press(Vector2 position)
    {
        Pointers.Press(Id, position);
        isDown = true;
    }

    void Lift()
    {
        Pointers.Release(Id);
        isDown = false;
    }

    // Whether there is no touchable object within a fingertip of a screen position.
    static bool IsBackground(Vector2 position) =>
        TouchTolerance.IsWorldBackdropOrEmpty(HitTest.FindTopmost(position)) && !TouchTolerance.IsNearMiss(position)
        && NearbyTarget.Find(position) is null;
}

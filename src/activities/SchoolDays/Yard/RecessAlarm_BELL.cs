namespace Mobbi.SchoolDays;

/// <summary>
/// School bell button that starts and ends the break. The bell rings until all figures have come out into the yard or gone back inside.
/// </summary>
public sealed class RecessAlarm_BELL : Component
{
    public enum BellStates { KidsOffScene, KidsEnteringScene, KidsOnScene, KidsLeavingScene }

    /// <summary>Maximum rotation of the shaking school bell, in degrees.</summary>
    const float MaxAngle = 5;

    /// <summary>Duration of each swing of the shaking school bell, in seconds.</summary>
    const float SwingSeconds = .05f;

    /// <summary>Scene object of the school bell button on the canvas.</summary>
    public SceneObject canvasBell = null!;
    public UiButton bellButton = null!;
    public UiImage image = null!;

    /// <summary>Button texture for the ringing school bell.</summary>
    public Texture ringing = null!;

    /// <summary>Button texture for the silent school bell.</summary>
    public Texture notRinging = null!;

    Coroutine? shaking;

    public BellStates CurrentBellState { get; private set; }

    public bool IsRinging { get; private set; }

    static SceneController_BELL Yard => SceneController_BELL.Instance;

    /// <summary>Starts or ends the break. Called when the player taps the school bell button.</summary>
    public void OnTouchedBellButton()
    {
        Sound.PlayIfIdle(SFX.sd_school_bell);
        Yard.ResetTimeout();
        switch (CurrentBellState)
        {
            case BellStates.KidsOffScene: StartBreak(); break;
            case BellStates.KidsOnScene: EndBreak(); break;
        }
    }

    void StartBreak()
    {
        SetState(BellStates.KidsEnteringScene, isRinging: true);
        Yard.MakeTottlesEnterScene();
    }

    void EndBreak()
    {
        SetState(BellStates.KidsLeavingScene, isRinging: true);
        Yard.MakeTottlesLeaveScene();
    }

    /// <summary>Starts ringing the bell on the player's first visit to the schoolyard. The button stays enabled in the meantime.</summary>
    public void InitialBellSetup() => SetState(BellStates.KidsOffScene, isRinging: true);

    /// <summary>Silences the bell once all figures have arrived in the yard. The next tap on the button ends the break.</summary>
    public void AllKidsOnScene() => SetState(BellStates.KidsOnScene, isRinging: false);

    /// <summary>Silences the bell once all kids have gone inside. The next tap on the button starts a break.</summary>
    public void AllKidsLeavedScene() => SetState(BellStates.KidsOffScene, isRinging: false);

    /// <summary>Resumes ringing the bell, if it was ringing, when the player returns to the schoolyard.</summary>
    public void BackOnScene()
    {
        if (!IsRinging) return;
        Sound.PlayIfIdle(SFX.sd_school_bell);
        Restart(ref shaking, ShakeBell());
    }

    IEnumerator<Wait> ShakeBell()
    {
        float angle = -MaxAngle;
        while (IsRinging)
        {
            yield return Wait.For(image.Transform.RotateLocalTo(new Vector3(0, 0, angle), SwingSeconds));
            angle = -angle;
        }
        image.Transform.RotateLocalTo(default(Vector3), SwingSeconds);
    }

    /// <summary>Shows or hides the school bell button.</summary>
    public void ToggleCanvas(bool on) => canvasBell.IsActive = on;

    void SetState(BellStates state, bool isRinging)
    {
        CurrentBellState = state;
        bellButton.IsInteractable = state is BellStates.KidsOffScene or BellStates.KidsOnScene;
        image.Texture = isRinging ? ringing : notRinging;
        if (isRinging == IsRinging) return;
        IsRinging = isRinging;
        if (isRinging) Restart(ref shaking, ShakeBell());
    }
}

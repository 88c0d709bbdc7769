namespace Mobbi.SchoolDays;

/// <summary>
/// Component for the school bell: a button that calls all figures out into the yard, or inside again. The bell rings until all figures have
/// arrived.
/// </summary>
public sealed class RecessAlarm_BELL : Component
{
    public enum BellStates { KidsOffScene, KidsEnteringScene, KidsOnScene, KidsLeavingScene }

    /// <summary>Maximum angle at which the school bell shakes, in degrees.</summary>
    const float MaxAngle = 5;

    /// <summary>Duration of each movement of the shaking school bell, in seconds.</summary>
    const float SwingSeconds = .05f;

    /// <summary>Button of the school bell on the canvas.</summary>
    public SceneObject canvasBell = null!;
    public UiButton bellButton = null!;
    public UiImage image = null!;

    /// <summary>Texture of the school bell's button while the bell is ringing.</summary>
    public Texture ringing = null!;

    /// <summary>Texture of the school bell's button while the bell is silent.</summary>
    public Texture notRinging = null!;

    Coroutine? shaking;

    public BellStates CurrentBellState { get; private set; }

    public bool IsRinging { get; private set; }

    static SceneController_BELL Yard => SceneController_BELL.Instance;

    /// <summary>Starts or ends the break. Called when the player taps the bell's button.</summary>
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

    /// <summary>Makes the bell ring when the player enters the school yard for the first time, while the button stays enabled.</summary>
    public void InitialBellSetup() => SetState(BellStates.KidsOffScene, isRinging: true);

    /// <summary>Stops the bell. The next press of the button ends the break. Called when all figures have arrived in the yard.</summary>
    public void AllKidsOnScene() => SetState(BellStates.KidsOnScene, isRinging: false);

    /// <summary>Stops the bell. The next press of the button starts a break. Called when all children have gone inside.</summary>
    public void AllKidsLeavedScene() => SetState(BellStates.KidsOffScene, isRinging: false);

    /// <summary>Continues the ringing of the bell when the player returns to the sub-scene.</summary>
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

    /// <summary>Shows or hides the bell's button.</summary>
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

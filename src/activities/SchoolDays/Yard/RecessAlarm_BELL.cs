namespace Mobbi.SchoolDays;

/// <summary>The school bell. It calls everybody out to play, or in again, and rings until all are there.</summary>
public sealed class RecessAlarm_BELL : Component
{
    public enum BellStates { KidsOffScene, KidsEnteringScene, KidsOnScene, KidsLeavingScene }

    const float Swing = 5;
    const float SwingSeconds = .05f;

    public SceneObject canvasBell = null!;
    public UiButton bellButton = null!;
    public UiImage image = null!;
    public Texture ringing = null!;
    public Texture notRinging = null!;

    Coroutine? shaking;

    public BellStates CurrentBellState { get; private set; }

    public bool IsRinging { get; private set; }

    static SceneController_BELL Yard => SceneController_BELL.Instance;

    /// <summary>Wired to the click of the button.</summary>
    public void OnTouchedBellButton()
    {
        Sound.PlayIfIdle(SFX.sd_school_bell);
        Yard.ResetTimeout();
        if (CurrentBellState == BellStates.KidsOffScene)
        {
            SetState(BellStates.KidsEnteringScene, rings: true);
            Yard.MakeTottlesEnterScene();
        }
        else if (CurrentBellState == BellStates.KidsOnScene)
        {
            SetState(BellStates.KidsLeavingScene, rings: true);
            Yard.MakeTottlesLeaveScene();
        }
    }

    /// <summary>Rings by itself when the child first comes. A press is still possible.</summary>
    public void InitialBellSetup() => SetState(BellStates.KidsOffScene, rings: true);

    public void AllKidsOnScene() => SetState(BellStates.KidsOnScene, rings: false);

    public void AllKidsLeavedScene() => SetState(BellStates.KidsOffScene, rings: false);

    public void BackOnScene()
    {
        if (!IsRinging) return;
        Sound.PlayIfIdle(SFX.sd_school_bell);
        Restart(ref shaking, ShakeBell());
    }

    public void ToggleCanvas(bool on) => canvasBell.IsActive = on;

    void SetState(BellStates state, bool rings)
    {
        CurrentBellState = state;
        bellButton.IsInteractable = state is BellStates.KidsOffScene or BellStates.KidsOnScene;
        image.Texture = rings ? ringing : notRinging;
        if (rings == IsRinging) return;
        IsRinging = rings;
        if (rings) Restart(ref shaking, ShakeBell());
    }

    IEnumerator<Wait> ShakeBell()
    {
        var target = image.Transform;
        for (float way = -Swing; IsRinging; way = -way) yield return Wait.For(target.RotateLocalTo(new Vector3(0, 0, way), SwingSeconds));
        target.RotateLocalTo(default(Vector3), SwingSeconds);
    }
}

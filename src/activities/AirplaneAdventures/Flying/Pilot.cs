using AudioId = Mobbi.AirplaneAdventures.FH_SceneController.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>Sits in the plane, and waves, cheers and laughs about the flight.</summary>
public sealed class Pilot : Human
{
    public FH_SceneController game = null!;

    /// <summary>The picture on its button.</summary>
    public Texture pilotSprite = null!;

    public AudioId pilotCheerAudioID = AudioId.MVO_Celebrate, pilotCelebrateAudioID = AudioId.Celebrate_Generic,
        pilotDizzyAudioID = AudioId.MVO_Scream, pilotLaughAudioID = AudioId.Celebrate_Generic;

    double laughsUntil, speaksUntil;

    Transform Viewer => game.MainCam.Transform;

    public void WaveAtCamera()
    {
        ExpressionChange(HumanExpression.Singing, 1);
        WaveAt(Viewer);
    }

    public void Cheer()
    {
        Say(pilotCheerAudioID, HumanExpression.Singing, 1, looksFor: 1.4f);
        Trigger("Cheer", .15f);
    }

    public void Celebrate(bool state)
    {
        Say(pilotCelebrateAudioID, HumanExpression.Laughing2, 8, looksFor: 3);
        animator.SetBool("Celebrate", state);
    }

    public void Laugh()
    {
        laughsUntil = Time.Now + 1.5f;
        Say(pilotLaughAudioID, HumanExpression.Laughing2, 3, looksFor: 3);
        Trigger("Laugh", .15f);
    }

    public void Dizzy()
    {
        if (!IsIdle()) return;
        ExpressionChange(HumanExpression.Screaming, 2);
        game.PlayVO(pilotDizzyAudioID);
        ResetNeckRotations();
        Trigger("Dizzy", .15f);
    }

    public override bool IsIdle() => IsSitting();

    public override bool CanLookAround()
    {
        UpdateLookRange();
        return IsIdle() && game.airplane is { IsIdle: true, IsDragged: false } || IsWaving() || animator.IsInState("Celebrate")
            || Time.Now < laughsUntil;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        animator.SetBool("isDriving", true);
    }

    // To the side on which the child is.
    void UpdateLookRange()
    {
        lookRangeMin = new(-2 * game.airplane.PlaneDirection, 0, 1.5f);
        lookRangeMax = new(10 * game.airplane.PlaneDirection, 3, 6);
    }

    void Say(AudioId line, Vector3 face, float seconds, float looksFor)
    {
        ExpressionChange(face, seconds);
        this.LookAt(Viewer, looksFor);
        // With a star there are two reasons to cheer at once.
        if (Time.Now >= speaksUntil) speaksUntil = Time.Now + game.PlayVO(line);
    }
}

using AudioId = Mobbi.AirplaneAdventures.FH_SceneController.AudioId;

namespace Mobbi.AirplaneAdventures;

/// <summary>Pilot of the plane, who waves, cheers and laughs during the flight.</summary>
public sealed class Pilot : Human
{
    // Duration for which an animation trigger stays set, in seconds.
    const float TriggerSeconds = .15f;

    const float LaughSeconds = 1.5f;

    public FH_SceneController game = null!;

    /// <summary>Portrait of the pilot for the selection button.</summary>
    public Texture pilotSprite = null!;

    public AudioId pilotCheerAudioID = AudioId.MVO_Celebrate;
    public AudioId pilotCelebrateAudioID = AudioId.Celebrate_Generic;
    public AudioId pilotDizzyAudioID = AudioId.MVO_Scream;
    public AudioId pilotLaughAudioID = AudioId.Celebrate_Generic;

    double laughEndTime;
    double speechEndTime;

    Transform CameraTransform => game.MainCam.Transform;

    protected override void OnStarted()
    {
        base.OnStarted();
        animator.SetBool("isDriving", true);
    }

    public void WaveAtCamera()
    {
        ExpressionChange(HumanExpression.Singing, seconds: 1);
        WaveAt(CameraTransform);
    }

    public void Cheer()
    {
        PlayReaction(pilotCheerAudioID, HumanExpression.Singing, expressionSeconds: 1, lookSeconds: 1.4f);
        SetTriggerBriefly("Cheer", resetAfter: TriggerSeconds);
    }

    public void Celebrate(bool isCelebrating)
    {
        PlayReaction(pilotCelebrateAudioID, HumanExpression.Laughing2, expressionSeconds: 8, lookSeconds: 3);
        animator.SetBool("Celebrate", isCelebrating);
    }

    public void Laugh()
    {
        laughEndTime = Time.Now + LaughSeconds;
        PlayReaction(pilotLaughAudioID, HumanExpression.Laughing2, expressionSeconds: 3, lookSeconds: 3);
        SetTriggerBriefly("Laugh", resetAfter: TriggerSeconds);
    }

    void PlayReaction(AudioId line, Vector3 expression, float expressionSeconds, float lookSeconds)
    {
        ExpressionChange(expression, expressionSeconds);
        this.LookAt(CameraTransform, lookSeconds);
        // Collecting a star triggers two cheers at once, of which only the first is played.
        if (Time.Now >= speechEndTime) speechEndTime = Time.Now + game.PlayVO(line);
    }

    public void Dizzy()
    {
        if (!IsIdle()) return;
        ExpressionChange(HumanExpression.Screaming, seconds: 2);
        game.PlayVO(pilotDizzyAudioID);
        ResetNeckRotations();
        SetTriggerBriefly("Dizzy", resetAfter: TriggerSeconds);
    }

    public override bool IsIdle() => IsSitting();

    public override bool CanLookAround()
    {
        bool isFree = IsIdle() && game.airplane is { IsIdle: true, IsDragged: false };
        return isFree || IsWaving() || animator.IsInState("Celebrate") || Time.Now < laughEndTime;
    }

    protected override void LookAtTarget()
    {
        UpdateLookRange();
        base.LookAtTarget();
    }

    // Limits the pilot's random glances to the side of the plane that faces the camera.
    void UpdateLookRange()
    {
        const float MaxBehind = 2;
        const float MaxAhead = 10;
        float direction = game.airplane.PlaneDirection;
        lookRangeMin = new(-MaxBehind * direction, 0, 1.5f);
        lookRangeMax = new(MaxAhead * direction, 3, 6);
    }
}

namespace Mobbi.FireRescue;

/// <summary>
/// Controls the vegetable patch of a helicopter mission. When the last carrot has popped out, the farmer celebrates and the rabbit hops
/// across the patch.
/// </summary>
public sealed class FarmAreaController : Component
{
    const float HopSeconds = 4;

    public MobbiTottle farmer = null!;
    public List<CarrotPlant> carrots = [];
    public FarmAreaRabbit rabbit = null!;
    public FarmMissionTarget farmMissionTarget = null!;

    /// <summary>Spot that the rabbit hops to once all carrots have popped out.</summary>
    public Transform rabbitTargetPoint = null!;

    /// <summary>Fireworks that start once all carrots have popped out.</summary>
    public FarmConfetti confetti = null!;

    bool isPuzzleSolved;
    Vector3 originalRabbitPosition;

    public void CheckPuzzle()
    {
        if (!isPuzzleSolved && carrots.TrueForAll(static carrot => carrot.IsCarrot)) CompletePuzzle();
    }

    protected override void OnStarted() => originalRabbitPosition = rabbit.Transform.LocalPosition;

    void CompletePuzzle()
    {
        isPuzzleSolved = true;
        farmMissionTarget.IsProgressComplete = true;
        farmer.Celebrate();
        HelicopterHighSceneController.Instance.CallCelebration();
        confetti.Launch();
        rabbit.HopTo(rabbitTargetPoint, HopSeconds, PutRabbitBack);
    }

    void PutRabbitBack() => rabbit.Transform.LocalPosition = originalRabbitPosition;
}

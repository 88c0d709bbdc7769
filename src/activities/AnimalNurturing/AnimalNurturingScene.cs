using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.AnimalNurturing;

/// <summary>Main scene of the pet play set, which contains the pet's house.</summary>
sealed class AnimalNurturingScene : ActivityScene
{
    public AnimalNurturingScene() => SubScenes = [AnimalNurturingSet.HomeSceneName];

    /// <summary>Room in which the house opens, with a pet already chosen. If null, the player chooses a pet first.</summary>
    public RoomState? InitialRoom { get; init; }

    protected override void Build()
    {
        this.AddLearningGoalsPopup(MobbiIAPProductID.AnimalNurturing, CareForOthers);
        if (InitialRoom is { } room) Add<RoomShortcut>().room = room;
    }
}

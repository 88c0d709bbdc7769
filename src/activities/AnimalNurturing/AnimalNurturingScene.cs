using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.AnimalNurturing;

/// <summary>Main scene of the pet activity, which contains the pet's house.</summary>
sealed class AnimalNurturingScene : ActivityScene
{
    public AnimalNurturingScene() => SubScenes = [AnimalNurturingSet.HomeSceneName];

    /// <summary>Room that the house shows first, with a pet already chosen. Null if the player chooses a pet first.</summary>
    public RoomState? InitialRoom { get; init; }

    protected override void Build()
    {
        this.AddLearningGoalsPopup(MobbiIAPProductID.AnimalNurturing, CareForOthers);
        if (InitialRoom is { } room) Add<RoomShortcut>().room = room;
    }
}

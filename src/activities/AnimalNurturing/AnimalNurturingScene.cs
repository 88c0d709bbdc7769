using static Mobbi.UI.LearningGoalV2;

namespace Mobbi.AnimalNurturing;

/// <summary>The frame around the pet's house.</summary>
sealed class AnimalNurturingScene : ActivityScene
{
    public AnimalNurturingScene() => SubScenes = [AnimalNurturingSet.Home];

    /// <summary>The room in which somebody wants to begin; without, the child first chooses a pet.</summary>
    public RoomState? InitialRoom { get; init; }

    protected override void Build()
    {
        this.AddLearningGoals(MobbiIAPProductID.AnimalNurturing, CareForOthers);
        if (InitialRoom is { } room) Add<RoomShortcut>().room = room;
    }
}

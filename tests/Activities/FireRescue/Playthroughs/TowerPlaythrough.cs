using Mobbi.Tottle.States;

namespace Mobbi.FireRescue.Tests;

/// <summary>
/// Automated playthrough of the firefighters' training tower: a firefighter climbs the ladder, puts out a fire and goes down the slide.
/// </summary>
sealed class TowerPlaythrough() : Playthrough("FireRescue/Tower")
{
    protected override Dictionary<string, string> HiddenOnPurpose =>
        new() { ["Hose"] = "is only visible on a 4:3 screen" };

    protected override void Play()
    {
        var training = Require<RT_SceneController>();
        var hasCheered = ListenFor("kids_cheer");
        var hasClimbed = Watch(() => IsAnybodyIn<FireRescueClimbingState>());
        var hasSprayed = Watch(() => training.Level.fire.IsExtinguishing);
        var hasSlid = Watch(() => IsAnybodyIn<SlideAlongPathState>());
        HashSet<string> shownCaptions = [];
        RepeatUntil("the first one is down the slide", hasCheered, () =>
        {
            if (hasClimbed()) ShowOnce("Up the ladder");
            if (hasSprayed()) ShowOnce("Foam for the fire");
            if (hasSlid()) ShowOnce("Down the slide");
            if (FindPizza() is { } pizza && training.Volunteer is { IsIdle: true, IsAttached: false, IsTouchable: true }) Tap(pizza);
            else if (training.Rescuer is { IsTouchable: true, IsIdle: true } rescuer && CanTouch(rescuer)) Tap(rescuer);
        });
        WaitForReward("all cheer, and there is a star", hasCheered);

        bool IsAnybodyIn<T>() => training.Rescuer.CurrentState is T || training.Volunteer.CurrentState is T;

        RT_Pizza? FindPizza() => FindAll<RT_Pizza>().Find(pizza => pizza.AttachPoint is RT_PizzaSpawnPoint && CanTouch(pizza));

        void ShowOnce(string caption)
        {
            if (shownCaptions.Add(caption)) TakeScreenshot(caption);
        }
    }
}

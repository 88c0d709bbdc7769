using Mobbi.Tottle.States;

namespace Mobbi.FireRescue.Tests;

/// <summary>
/// Automated playthrough of the training tower: taps the firefighter from stop to stop, and gives the volunteer a pizza on the way.
/// </summary>
sealed class TowerRound() : Round("FireRescue/Tower")
{
    protected override Dictionary<string, string> HiddenOnPurpose =>
        new() { ["Hose"] = "is only visible on a 4:3 screen" };

    protected override void Play()
    {
        var training = Require<RT_SceneController>();
        var cheered = ListenFor("kids_cheer");
        var climbed = Watch(() => Does<FireRescueClimbingState>());
        var sprayed = Watch(() => training.Level.fire.IsExtinguishing);
        var slid = Watch(() => Does<SlideAlongPathState>());
        bool hasShownClimb = false;
        bool hasShownFire = false;
        bool hasShownSlide = false;
        Until("both are down the slide", cheered, () =>
        {
            var rescuer = training.Rescuer;
            if (climbed() && !hasShownClimb) ShowOnce(ref hasShownClimb, "Up the ladder");
            if (sprayed() && !hasShownFire) ShowOnce(ref hasShownFire, "Foam for the fire");
            if (slid() && !hasShownSlide) ShowOnce(ref hasShownSlide, "Down the slide");
            if (All<RT_Pizza>().Find(pizza => pizza.AttachPoint is RT_PizzaSpawnPoint && CanTouch(pizza)) is { } pizza
                && training.Volunteer is { IsIdle: true, IsAttached: false, IsTouchable: true }) Tap(pizza);
            else if (rescuer.IsTouchable && rescuer.IsIdle && CanTouch(rescuer)) Tap(rescuer);
        });
        Reward("all cheer, and there is a star", cheered);

        bool Does<T>() => training.Rescuer.CurrentState is T || training.Volunteer.CurrentState is T;

        void ShowOnce(ref bool isShown, string caption)
        {
            isShown = true;
            Show(caption);
        }
    }
}

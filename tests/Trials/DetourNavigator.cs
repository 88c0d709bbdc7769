using Mobbi.Tottle;

namespace Toybox.Playthroughs.Tests;

/// <summary>
/// Scene navigator that simulates a long way back to the scene, once during the random touches. When the player arrives, the figure in the
/// scene has just become busy.
/// </summary>
sealed class DetourNavigator(string scene) : SubSceneNavigator(scene)
{
    const float DepartureTime = 20;
    const float DetourSeconds = 70;
    const float BusySeconds = 3;

    bool hasReturned;

    public override bool IsInScene => base.IsInScene && (hasReturned || Time.UnscaledNow < DepartureTime);

    public override void Arrive()
    {
        base.Arrive();
        if (IsInScene) return;
        TrialRun.Simulate(DetourSeconds);
        hasReturned = true;
        var figure = Scenes.FindAll<MobbiTottle>().Single();
        figure.IsTouchable = false;
        figure.CallAfter(BusySeconds, () => figure.IsTouchable = true);
    }
}

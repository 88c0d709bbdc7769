namespace Mobbi.FamilyCamping.Tests;

/// <summary>Automated playthrough of the ride to the camp: taps the van until it drives on.</summary>
sealed class RidePlaythrough() : Playthrough("FamilyCamping/Ride")
{
    protected override SceneNavigator CreateNavigator() => new RideNavigator(SceneName);

    protected override void Play()
    {
        var van = Require<CampingVan>();
        bool Cruises() => IsInScene && Vector3.Distance(van.Transform.Position, van.mainPosition.Position) < 1.5f;

        WaitUntil("the van has driven in", () => Cruises() || !IsInScene);
        Wait(.8f);
        TakeScreenshot("The family waves");
        for (int taps = 0; taps < 3 && Cruises(); taps++)
        {
            Tap(van);
            Wait(.6f);
            TakeScreenshot(van.Reaction switch
            {
                CampingVan.ReactionType.RainbowBoost => "A rainbow",
                CampingVan.ReactionType.Accelerate => "A spurt",
                _ => "A rude puff",
            });
            WaitUntil("the van is calm again", () => van.Reaction is null || !IsInScene);
        }
        if (Cruises()) Flick(van, .4f);
        WaitForReward("the trip goes on to the camp", () => !IsInScene);
    }
}

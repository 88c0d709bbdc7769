namespace Mobbi.MarketFair.Tests;

/// <summary>Gives rain, water and sun until something is ripe, and has all of it carried off.</summary>
sealed class GardenRound() : Round("MarketFair/Garden")
{
    LEGCSceneController garden = null!;

    protected override void Play()
    {
        garden = The<LEGCSceneController>();
        Until("seeds are in the earth", () => garden.IsReadyToGrow, () =>
        {
            Wait(.9f);
            Show("Here come the seeds");
        });
        var tune = ListenFor("mus_mf_sting");
        Until("something is ripe", () => garden.GrownVeggies.Count > 0, Care);
        Reward("it gets its tune", tune);
        Wait(2.6f);
        Show("Hooray");
        // What is left over from a child's play may be at any stage.
        Until("all is carried off", () => !garden.IsReadyToGrow, () =>
        {
            var ripe = garden.GrownVeggies.FirstOrDefault(static veggie => !veggie.Prop.IsAttached);
            if (ripe is null || garden.figs.Exists(static fig => fig.Object.IsActive && (!fig.IsIdle || fig.IsBusy))) Wait(.6f);
            else if (CanTouch(ripe)) Tap(ripe);
            else if (garden.figs.Find(static fig => fig.Object.IsActive) is { } fig) Drag(fig, Target.InPicture(.5f, .1f));
            Show("Off to the fair");
            if (garden.GrownVeggies.Count == 0 && garden.growSystem.IsGrowing()) Care();
        });
        Until("the next one sows", () => garden.IsReadyToGrow, () => Wait(.5f));
    }

    void Care()
    {
        if (AnyOf(true, false)) Tap(garden.rainBrick);
        else Trace(garden.rainBrick, [.. garden.growSystem.crops.Select(static crop => Target.Beside(crop.plinth, 0, 3.5f))], .6f);
        Wait(.8f);
        Show("Rain");
        Tap(garden.waterBrick);
        Wait(1.6f);
        Show("A drink");
        WaitUntil("the can is back", () => !garden.waterBrick.IsOnTour);
        Tap(garden.sunBrick);
        Wait(.6f);
        Show("And sun");
        Wait(1.4f);
    }
}

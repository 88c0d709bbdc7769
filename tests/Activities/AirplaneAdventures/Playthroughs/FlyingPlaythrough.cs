namespace Mobbi.AirplaneAdventures.Tests;

/// <summary>Automated playthrough of the flight: steers the plane to ten stars, and lands it.</summary>
sealed class FlyingPlaythrough() : AirplanePlaythrough("Flying")
{
    protected override Dictionary<string, string> UnresponsiveOnPurpose =>
        new() { ["Sky"] = "shows the plane where to fly, once it is in the air" };

    FH_SceneController game = null!;

    Airplane Plane => game.airplane;

    StarController Stars => game.starController;

    protected override void Play()
    {
        game = Require<FH_SceneController>();
        RepeatUntil("the plane is in the air", () => Plane.IsInAir, ChooseOrTakeOff);
        RepeatUntil("ten stars are collected", () => Stars.AllStarsCollected || !Plane.IsInAir, CollectStar, timeout: 400);
        if (Stars.IsCelebrating)
        {
            Wait(3.6f);
            TakeScreenshot("Ten stars burst");
        }
        RepeatUntil("it comes in to land", () => Plane.IsLanding || !Plane.IsInAir, () => Tap(Ahead(.06f)));
        WaitForReward("it has landed", () => !Plane.IsInAir);
    }

    void ChooseOrTakeOff()
    {
        if (!game.selectionPanel.IsSelectionEnabled)
        {
            if (PickRandom(true, false)) Tap(Ahead(.4f));
            // A single drag makes the plane take off, and then steers it.
            else DragAlong(Ahead(.4f), [Ahead(.5f), Ahead(.6f)], secondsPerTarget: 1.2f);
        }
        else if (game.selectionPanel.ActiveButtons is { HasChosen: false } row)
        {
            Wait(.5f);
            Tap(PickRandom(row.buttonTransforms));
        }
    }

    void CollectStar()
    {
        if (Stars.IsCelebrating)
        {
            Wait(1.6f);
            if (Stars.StarCount == 3) TakeScreenshot("Three!");
            WaitUntil("the star is counted", () => !Stars.IsCelebrating || Stars.AllStarsCollected);
        }
        else if (Stars.StarCount % 2 == 0) SteerToStar();
        else Tap(TowardStar());
    }

    void SteerToStar()
    {
        const int MaxIdleFrames = 60;
        int frames = 0;
        Steer(Ahead(.5f).Named("the plane"), TowardStar, "it is in the star", () =>
        {
            if (Stars.IsCelebrating) return true;
            // Lifts the finger after a second, because a touch that began during the celebration of a star cannot steer the plane.
            frames++;
            return frames > MaxIdleFrames && !Plane.IsDragged;
        });
    }

    Target TowardStar()
    {
        float starHeight = Target.Beside(Stars.starCloudCollectable, 0, -1).Pixel?.Y ?? 0;
        return Ahead(Math.Clamp(starHeight / Screen.Height, .1f, .85f));
    }

    static Target Ahead(float height) => Target.OnScreen(.8f, height).Named("the sky");
}

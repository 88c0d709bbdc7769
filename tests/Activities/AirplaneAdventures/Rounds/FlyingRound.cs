namespace Mobbi.AirplaneAdventures.Tests;

/// <summary>Automated playthrough of the flight: steers the plane to ten stars and lands.</summary>
sealed class FlyingRound() : AirplaneRound("Flying")
{
    protected override Dictionary<string, string> SilentOnPurpose =>
        new() { ["Sky"] = "shows the plane where to fly, once it is in the air" };

    protected override void Play()
    {
        var game = Require<FH_SceneController>();
        var plane = game.airplane;
        var stars = game.starController;
        Until("the plane is in the air", () => plane.IsInAir, () =>
        {
            if (!game.selectionPanel.IsSelectionEnabled)
            {
                if (AnyOf(true, false)) Tap(Ahead(.4f));
                // The touch that starts the plane also steers it.
                else DragAlong(Ahead(.4f), [Ahead(.5f), Ahead(.6f)], secondsEach: 1.2f);
            }
            else if (game.selectionPanel.ActiveButtons is { IsChosen: false } row)
            {
                Wait(.5f);
                Tap(AnyOf(row.buttonTransforms));
            }
        });

        Until("ten stars are collected", () => stars.AllStarsCollected || !plane.IsInAir, () =>
        {
            if (stars.IsCelebrating)
            {
                Wait(1.6f);
                if (stars.StarCount == 3) Show("Three!");
                WaitUntil("the star is counted", () => !stars.IsCelebrating || stars.AllStarsCollected);
            }
            else if (stars.StarCount % 2 == 0)
            {
                // A touch that began during the celebration of a star cannot steer the plane, so the finger is lifted after a second.
                int frames = 0;
                Steer(Ahead(.5f).Named("the plane"), TowardStar, "it is in the star",
                    () => stars.IsCelebrating || ++frames > 60 && !plane.IsDragged);
            }
            else Tap(TowardStar());
        }, atMost: 400);
        if (stars.IsCelebrating)
        {
            Wait(3.6f);
            Show("Ten stars burst");
        }

        Until("it comes in to land", () => plane.IsLanding || !plane.IsInAir, () => Tap(Ahead(.06f)));
        Reward("it has landed", () => !plane.IsInAir);

        Target TowardStar() =>
            Ahead(Math.Clamp((Target.Beside(stars.starCloudCollectable, 0, -1).Pixel?.Y ?? 0) / Screen.Height, .1f, .85f));
    }

    static Target Ahead(float height) => Target.OnScreen(.8f, height).Named("the sky");
}

using static Mobbi.WorldAnimals.Tests.TestScenes;

namespace Mobbi.WorldAnimals.Tests;

/// <summary>Tests for the crocodile that sometimes visits the fisherman.</summary>
public sealed class FishingCrocodileTests
{
    readonly PlaySession play = Open("Fishing");
    readonly CameoCroc crocodile;

    public FishingCrocodileTests() => crocodile = Scenes.FindAll<CameoCroc>()[0];

    static BoatAndFisherman Boat => BoatAndFisherman.Instance!;

    [Fact]
    public void The_crocodile_is_not_covered_by_the_boat()
    {
        for (int visit = 0; visit < 10; visit++)
        {
            WaitForVisit();
            play.WaitUntil(() => crocodile.peekValue == 1);

            play.AssertTouchable("crocodile");

            crocodile.OnClick();
            play.Wait(1);
        }
    }

    [Fact]
    public void The_fisherman_looks_at_a_crocodile_that_appears()
    {
        var head = Boat.fisherman.HeadTransform;
        WaitForBite();
        var initialRotation = head.LocalRotation;

        ShowCrocodile();

        Assert.True(Angle.Between(initialRotation, head.LocalRotation) > 20);
    }

    [Theory]
    [InlineData("Left arrow")]
    [InlineData("Right arrow")]
    public void The_crocodile_appears_clear_of_the_arrow_buttons(string arrow)
    {
        const float MinDistance = 100;
        WaitForBite();

        ShowCrocodile();

        var eyes = PixelOf(crocodile.eyesRefTransform.Position);
        Assert.True(Vector2.Distance(eyes, play.GetTouchPoint(arrow)) > MinDistance);
    }

    void WaitForBite() => play.WaitUntil(static () => Boat.IsInAnyState(BoatAndFisherman.FishermanHasBiteHash)).Wait(6);

    void ShowCrocodile()
    {
        crocodile.ShowCroc();
        play.Wait(2);
    }

    /// <summary>Triggers the crocodile until it appears, which is only possible while the diver is under water.</summary>
    void WaitForVisit()
    {
        const int MaxAttempts = 240;
        for (int attempt = 0; !crocodile.IsVisible; attempt++)
        {
            Assert.True(attempt < MaxAttempts, "The crocodile does not appear.");
            crocodile.chanceOfAppearance = 1;
            crocodile.CheckForAppearance();
            play.Wait(.5f);
        }
    }
}

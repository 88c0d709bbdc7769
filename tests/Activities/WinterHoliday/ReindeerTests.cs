namespace Mobbi.WinterHoliday.Tests;

/// <summary>Tests for the reindeer in Santa's grotto, which floats when tapped.</summary>
public sealed class ReindeerTests : GrottoFixture
{
    static ReinDeer Reindeer => Grotto.reindeer;

    static float Height => Reindeer.Transform.Position.Y;

    static float CameraDistance => Vector3.Distance(Camera.Main!.Transform.Position, Reindeer.Transform.Position);

    [Fact]
    public void A_tapped_reindeer_floats_for_a_while()
    {
        play.Tap("reindeer").WaitUntil(IsFloating);

        play.WaitUntil(static () => !Reindeer.IsLevitating);
        Assert.Equal(0, Height);
    }

    [Fact]
    public void The_camera_moves_closer_to_a_floating_reindeer()
    {
        float usualDistance = CameraDistance;

        play.Tap("reindeer").WaitUntil(IsFloating);

        Assert.InRange(CameraDistance, 0, usualDistance - .5f);
    }

    [Fact]
    public void A_reindeer_that_is_tapped_while_it_falls_rises_again()
    {
        Reindeer.Transform.Position = Reindeer.Transform.Position with { Y = 2 };
        Reindeer.Drop();
        play.Wait(.1f);

        Reindeer.AddSpirit(1, 1);

        play.WaitUntil(static () => Height == 0).WaitUntil(IsFloating);
    }

    static bool IsFloating() => Height > .5f;
}

namespace Mobbi.UnderTheSea.Tests;

public sealed class KelpTests
{
    [Fact]
    public void Kelp_sways_for_minutes_without_a_jump()
    {
        const float FrameSeconds = 1 / 60f;
        const float MaxDegreesPerFrame = 1;
        var play = SeaTestScene.Open("Photos");
        var kelp = Scenes.FindAll<WavyUnderwaterItem>().First(static item => item.IsCurrentScene);
        var previousDirection = GetTipDirection();

        for (float time = 0; time < 140; time += FrameSeconds)
        {
            play.Wait(FrameSeconds);
            var direction = GetTipDirection();
            Assert.InRange(Angle.Between(previousDirection, direction), 0, MaxDegreesPerFrame);
            previousDirection = direction;
        }

        Vector3 GetTipDirection() => Vector3.Transform(Vector3.UnitY, kelp.joints[^1].LocalRotation);
    }
}

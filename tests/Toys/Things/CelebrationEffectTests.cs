using Toybox.Toys.Effects;

namespace Toybox.Toys.Tests.Things;

public sealed class CelebrationEffectTests
{
    readonly PlaySession play = PlaySession.Open<Fair>();

    [Theory]
    [InlineData(CelebrationEffect.Kind.Fireworks)]
    [InlineData(CelebrationEffect.Kind.Stars)]
    [InlineData(CelebrationEffect.Kind.Bubbles)]
    public void All_shots_burst_on_the_screen_and_are_destroyed(CelebrationEffect.Kind kind)
    {
        var effect = play.Find<CelebrationEffect>("CelebrationEffect");
        var visibleBursts = new HashSet<Transform>();
        effect.kind = kind;
        effect.Emit(20);
        play.WaitUntil(() =>
        {
            visibleBursts.UnionWith(effect.Transform.Children.Where(static shot => shot.Find("Burst") is not null && IsOnScreen(shot)));
            return effect.Transform.Children.Count == 0;
        }, timeout: 12);
        Assert.Equal(20, visibleBursts.Count);

        static bool IsOnScreen(Transform shot) => Camera.Main!.ToViewport(shot.Position) is { X: > 0 and < 1, Y: > 0 and < 1 };
    }
}

/*
 * Taps the van until it races, then expects its rainbow to grow past .5.
 */
namespace Toybox.Examples.Tests;

sealed class RoadRound() : BookRound("Road")
{
    protected override void Play()
    {
        var road = The<RoadController>();
        Until("the van races", () => road.IsRacing, () => Tap(road.van));
        Reward("a rainbow streams behind it", () => road.rainbow.Extent > .5f);
    }
}

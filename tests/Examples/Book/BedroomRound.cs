/*
 * Taps the lamp until the room is lit, taps the first host, taps the lamp until it is dark, and
 * expects bright stars and sleepers.
 */
namespace Toybox.Examples.Tests;

sealed class BedroomRound() : BookRound("Bedroom")
{
    protected override void Play()
    {
        var room = The<BedroomController>();
        Until("the lamp is on", () => !room.IsDark, () => Tap(room.lamp));
        Tap(room.hosts[0]);
        Wait(1);
        Until("the lamp is off", () => room.IsDark, () => Tap(room.lamp));
        Wait(2);
        Reward("all sleep under the stars", () => room.stars.Brightness == 1 && room.sleepers.TrueForAll(one => one.GetBool("IsSleeping")));
    }
}

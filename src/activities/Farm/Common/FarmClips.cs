using static Toybox.Joint;
using static Toybox.Curves;

namespace Mobbi.Farm;

/// <summary>Movements of animals that several places use.</summary>
static class FarmClips
{
    /// <summary>The same clip, in which the animal is heard.</summary>
    public static Clip Voiced(this Clip clip, float at = .1f) => clip with { Events = [(at, FarmAnimEvents.Call)] };

    /// <summary>Crouches, stretches out in the air and lands. Play code moves it along meanwhile.</summary>
    /// <param name="spin">Degrees that it twirls in the air.</param>
    /// <param name="flip">Degrees that it goes head over heels.</param>
    public static Clip Leaping(Leap leap, float spin = 0, float flip = 0) => Clip.Once("Leaping", leap.Seconds + .4f, (pose, t) =>
    {
        float crouch = Keys(t, 0, 0, leap.TakeOff * .8f, 1, leap.TakeOff + .04f, 0), air = Arc(t, leap.TakeOff, leap.Seconds);
        float flown = Keys(t, leap.TakeOff, 0, leap.Seconds, 1), landing = Settle(t - leap.Seconds, beats: 3, calm: 10);
        pose.Squash(Root, .3f * crouch - .12f * air + .3f * landing);
        pose.Turn(Root, y: spin * flown);
        pose.Turn(Hips, x: (flown - .5f) * 70 * air + flip * flown, y: 10 * Swing(t, 6) * crouch);
        pose.TurnBoth(ForelegRight, x: -60 * air);
        pose.TurnBoth(HindlegRight, x: 55 * air);
        pose.TurnBoth(LegRight, x: 35 * air);
        pose.TurnBoth(ArmRight, z: (70 + 30 * Swing(t, 8)) * air);
        pose.TurnBoth(EarRight, z: 35 * air + 20 * landing);
        pose.Turn(Jaw, x: 22 * air);
    });
}

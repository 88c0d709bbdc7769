namespace Toybox;

/// <summary>The joints that clips speak of. A toy has those that it needs; a clip that moves one it lacks moves nothing.</summary>
public enum Joint
{
    Root, Hips, Body, Neck, Head, Jaw, Hair, Tail, TailMiddle, TailTip,
    EarLeft, EarRight, EyeLeft, EyeRight,
    ArmLeft, ArmRight, ElbowLeft, ElbowRight, HandLeft, HandRight,
    LegLeft, LegRight, FootLeft, FootRight,
    ForelegLeft, ForelegRight, HindlegLeft, HindlegRight,
    WheelFrontLeft, WheelFrontRight, WheelBackLeft, WheelBackRight,
}

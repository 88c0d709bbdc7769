namespace Toybox;

/// <summary>The joints that clips speak of. A toy has those that it needs; a clip that moves one it lacks moves nothing.</summary>
public enum Joint
{
    Root, Hips, Body, Skirt, Neck, Head, Jaw, Hair, Tail, TailMiddle, TailTip,

    // Of vehicles and machines: what turns on top, what rises from it, what slides or bends out of that, and what hangs at its end.
    Turret, Boom, Stick, Scoop, Rotor, TailRotor, Lid,

    EarLeft, EarRight, EyeLeft, EyeRight,
    ArmLeft, ArmRight, ElbowLeft, ElbowRight, HandLeft, HandRight,

    // What unfolds of the wings of a bird; its arms beat them.
    WingLeft, WingRight,

    LegLeft, LegRight, FootLeft, FootRight,
    ForelegLeft, ForelegRight, HindlegLeft, HindlegRight,
    DoorLeft, DoorRight,
    WheelFrontLeft, WheelFrontRight, WheelMiddleLeft, WheelMiddleRight, WheelBackLeft, WheelBackRight,
}

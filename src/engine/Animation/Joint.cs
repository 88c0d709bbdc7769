namespace Toybox;

/// <summary>Joints that clips can animate. Each model has only some of them. Clips have no effect on missing joints.</summary>
public enum Joint
{
    Root, Hips, Body, Skirt, Neck, Head, Jaw, Hair, Tail, TailMiddle, TailTip,

    // Joints of vehicles and machines: the turret rotates, the boom rises from it, the stick extends the boom, and the scoop hangs at the
    // end.
    Turret, Boom, Stick, Scoop, Rotor, TailRotor, Lid,

    EarLeft, EarRight, EyeLeft, EyeRight,
    ArmLeft, ArmRight, ElbowLeft, ElbowRight, HandLeft, HandRight,

    // Outer parts of a bird's wings, which unfold. The arm joints flap the whole wing.
    WingLeft, WingRight,

    LegLeft, LegRight, FootLeft, FootRight,
    ForelegLeft, ForelegRight, HindlegLeft, HindlegRight,
    DoorLeft, DoorRight,
    WheelFrontLeft, WheelFrontRight, WheelMiddleLeft, WheelMiddleRight, WheelBackLeft, WheelBackRight,

    // Groups of piano keys that move together.
    Keys1, Keys2, Keys3, Keys4,
}

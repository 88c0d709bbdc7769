using static Toybox.AnimatorState;
using static Toybox.Curves;
using static Toybox.Toys.Vehicles.Bodywork;

namespace Mobbi.RescueAdventure;

/// <summary>
/// Rigged toy of the fire engine that the player drives. Its body rocks on its springs when it brakes, accelerates or bounces.
/// </summary>
static class FireEngineToy
{
    static readonly Clip braking = Nod("Braking", seconds: .9f, degrees: 3.2f, (0, 0), (.14f, 1), (.3f, .6f), (.55f, -.35f), (.9f, 0));
    static readonly Clip rollingOut = Nod("RollingOut", seconds: .8f, degrees: 2, (0, 0), (.25f, 1), (.8f, 0));
    static readonly Clip dartingAhead =
        Nod("DartingAhead", seconds: 1, degrees: -3.4f, (0, 0), (.16f, 1), (.5f, .6f), (.75f, -.2f), (1, 0));

    static readonly Clip bouncing = Clip.Once("Bouncing", seconds: .7f, static (pose, t) =>
    {
        pose.Move(Joint.Body, y: .3f * Arc(t, .05f, .4f) - .12f * DampedOscillation(t - .42f, frequency: 3, damping: 8));
        pose.Rotate(Joint.Body, x: -3 * Arc(t, 0, .3f) + 3 * Arc(t, .25f, .6f));
    });

    static readonly AnimatorController controller = ObjectControllers.GetLoopController(RideClips.Still).With("Fire engine on the road",
        WhenTriggered("brake", braking),
        WhenTriggered("slowDown", rollingOut),
        WhenTriggered("siren", dartingAhead),
        WhenTriggered("bounce", bouncing),
        While("currentSpeed > .05", RideClips.Chugging));

    public static readonly Toy Toy = Build();

    /// <summary>Creates an animation clip that pitches the fire engine's body forwards and back on its springs.</summary>
    /// <param name="degrees">Maximum forward pitch. Negative if the front rises instead.</param>
    /// <param name="keys">Keyframes: the time in seconds, and the pitch as a fraction of the maximum.</param>
    static Clip Nod(string name, float seconds, float degrees, params (float Seconds, float Amount)[] keys) =>
        Clip.Once(name, seconds, (pose, t) => pose.Rotate(Joint.Body, x: degrees * InterpolateKeys(t, keys)));

    static Toy Build()
    {
        var engine = CreateVehicleRig(static mesh =>
        {
            TruckBody.Draw(mesh);
            TruckCab.Draw(mesh);
        });
        engine.AddAxles(TruckBody.Width / 2 - .2f, TruckBody.WheelRadius, thickness: .85f, Palette.Honey, TruckCab.FrontWheelX,
            TruckBody.BackWheelX);
        return new() { Name = "Fire engine", RiggedModel = engine, Controller = controller, CollisionShapes = [] };
    }
}

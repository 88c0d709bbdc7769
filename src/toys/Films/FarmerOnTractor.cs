namespace Toybox.Toys.Films;

using static Toybox.Curves;
using static Toybox.Toys.Films.WelcomeTimes;

/// <summary>Farmer in the welcome video who drives up on a tractor and waves.</summary>
sealed class FarmerOnTractor
{
    const float GreetingStart = SwipeStart + 4;
    const float ArrivalTime = SwipeStart + 4.2f;

    static readonly Clip greeting = Clip.Loop("Greeting", seconds: 4, static (pose, t) =>
    {
        SeatedClips.Sitting.Evaluate(pose, t);
        pose.Rotate(Joint.Body, y: -30);
        pose.Rotate(Joint.Head, x: -8, y: -30, z: 5 * SineWave(t, 1.25f));
        pose.Rotate(Joint.ArmLeft, z: -104 - 12 * SineWave(t, 2.5f));
        pose.Face = Face.Excited;
    });

    readonly TimelineActor tractor;
    readonly TimelineActor farmer;
    readonly float destinationX;

    public FarmerOnTractor(Scene scene, float destinationX)
    {
        this.destinationX = destinationX;
        var vehicle = scene.Add(Toy.Tractor(), yaw: -90);
        tractor = new(vehicle, (0, RideClips.Chugging));
        var driver = scene.Add(Toy.Person(Characters.Farmer), yaw: -20, parent: vehicle.Require("Seat").Transform);
        farmer = new(driver, (0, SeatedClips.Steering), (GreetingStart, greeting));
    }

    public void ShowAt(float time)
    {
        float x = InterpolateKeys(time, (SwipeStart, destinationX + 15), (ArrivalTime, destinationX + 1.4f));
        tractor.Transform.LocalPosition = new(x, 0, 1.2f);
        tractor.ShowAt(time, rolledDistance: -x);
        farmer.ShowAt(time);
    }
}

namespace Mobbi.AmusementPark;

/// <summary>Builds the Ferris wheel in the background and its passengers.</summary>
sealed class FerrisWheelBuilder(SubScene scene)
{
    public AmusementPark_FerrisWheel Build()
    {
        var toy = scene.Add(Toy.FerrisWheel(new(0xBFE3F2)), new(5.6f, 0, 11), scale: 1);
        toy.Require<Animator>().IsEnabled = false;
        var driveGear = AddDriveGear(toy);
        var seats = toy.AddAttachPoints();
        var ferrisWheel = toy.Add<AmusementPark_FerrisWheel>(wheel =>
        {
            wheel.rotatingTransform = toy.Require<RiggedModelRenderer>()[Joint.Rotor]!;
            wheel.carriages = [.. wheel.rotatingTransform.Children];
            wheel.driveGear = driveGear;
            wheel.spots = seats;
        });
        AddPassenger(Characters.Mei, seats[0]);
        AddPassenger(Characters.Grandfather, seats[3]);
        return ferrisWheel;
    }

    Transform AddDriveGear(SceneObject ferrisWheel)
    {
        var gear = ferrisWheel.AddChild("Drive gear", new(-3.4f, 1.5f, 1.5f));
        var model = scene.Add(Toy.Gear(new(0xD6ECF4), teeth: 12), new(0, -1.29f, 0), parent: gear.Transform).DisableColliders();
        model.Get<Animator>()?.Remove();
        return gear.Transform;
    }

    void AddPassenger(Appearance appearance, AttachPoint seat)
    {
        var passenger = scene.AddFigure<MobbiTottle>(appearance);
        passenger.Object.DisableColliders();
        seat.attachedItem = passenger;
    }
}

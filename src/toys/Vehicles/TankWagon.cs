namespace Toybox.Toys.Vehicles;

/// <summary>3D model of a railway tank wagon for water.</summary>
sealed class TankWagon(Colour tank, Colour wheels)
{
    public Toy Create()
    {
        var model = Bodywork.CreateVehicleRig(mesh =>
        {
            Trains.DrawUnderframe(mesh);
            mesh.Paint = tank;
            using (mesh.PushTransform(new Vector3(-2.25f, 2.1f, 0), roll: -90))
                mesh.AddCylinder(radius: 1.2f, height: 4.5f, edgeRadius: .35f, segments: 30);
            mesh.Paint = wheels;
            foreach (float x in stackalloc[] { -1.5f, 1.2f })
                using (mesh.PushTransform(new Vector3(x, 2.1f, 0), roll: -90))
                    mesh.AddBand(innerRadius: 1.15f, outerRadius: 1.3f, height: .28f, edgeRadius: .05f, segments: 30);
            mesh.AddRevolved(new(0, 3.2f, 0), segments: 20, edgeRadius: .08f, new(.5f, 0), new(.5f, .4f), new(0, .45f));
            mesh.DrawOnBothSides(0, 2.1f, width: 2.4f, mesh =>
            {
                mesh.Paint = Palette.Sky;
                mesh.AddExtruded(new(0, -.15f, 0), Symbols.CreateDrop(mesh, radius: .34f), thickness: .14f, edgeRadius: .05f);
            });
        });
        Trains.AddWagonWheels(model, wheels);
        return new() { Name = "Tank wagon", RiggedModel = model, IdleClip = RideClips.Chugging };
    }
}

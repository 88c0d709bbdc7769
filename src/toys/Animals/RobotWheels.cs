namespace Toybox.Toys.Animals;

/// <summary>Wheeled chassis of a robot: an axle box with a wheel on each side.</summary>
sealed class RobotWheels(Robot robot)
{
    readonly Vector3 body = robot.BodyExtents;
    readonly float radius = robot.HipHeight * .62f;

    public void AddTo(RiggedModel model)
    {
        model.AddPart(Joint.Hips, Model.Create(DrawChassis));
        model.AddWheels(Joint.WheelBackRight, body.X * .92f, forwardOffset: 0, radius, Model.Create(DrawWheel));
    }

    void DrawChassis(MeshBuilder mesh)
    {
        mesh.Paint = Robot.DarkMetal.WithGloss(.5f);
        using (mesh.PushTransform(0, -.06f, 0))
            mesh.AddBox(new(body.X * 1.3f, .26f, body.Z * 1.7f), edgeRadius: .1f);
    }

    void DrawWheel(MeshBuilder mesh)
    {
        DrawTyre(mesh);
        DrawHub(mesh);
    }

    void DrawTyre(MeshBuilder mesh)
    {
        mesh.Paint = Robot.DarkMetal.WithGloss(.2f);
        using (mesh.PushTransform(new Vector3(-.12f, 0, 0), roll: -90))
            mesh.AddCylinder(radius: radius, height: .24f, edgeRadius: .07f, segments: 20);
    }

    void DrawHub(MeshBuilder mesh)
    {
        mesh.Paint = robot.TrimPaint;
        using (mesh.PushTransform(new Vector3(.1f, 0, 0), roll: -90))
            mesh.AddRevolved(segments: 16, edgeRadius: .03f, new(0, 0), new(radius * .6f, 0), new(radius * .5f, .06f), new(0, .07f));
        foreach (var direction in Angle.Directions(4))
            mesh.AddSphere(new(.14f, direction.X * radius * .34f, direction.Y * radius * .34f), radius: .04f, detail: 1);
    }
}

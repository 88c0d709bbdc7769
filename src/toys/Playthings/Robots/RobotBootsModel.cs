namespace Toybox.Toys.Playthings;

/// <summary>3D model of a robot's two legs, with boots.</summary>
static class RobotBootsModel
{
    public static void Draw(MeshBuilder mesh, Colour boot, Colour knee) => mesh.ForBothSides(.38f, x =>
    {
        mesh.SetPaint(RobotBodyModel.JointPaint).AddPole(radius: .11f, bottom: .25f, top: .8f, segments: 9, x);
        mesh.SetPaint(boot).AddStandingBox(x, 0, -.06f, size: new(.52f, .34f, .8f), edgeRadius: .13f, steps: 3);
        mesh.SetPaint(knee).AddCylinder(new(x, .68f, 0), radius: .19f, height: .14f, edgeRadius: .03f, segments: 16);
    });
}

namespace Toybox.Toys.Tools;

/// <summary>Creates carrying cases, such as toolboxes. They have a hinged lid with a handle.</summary>
static class CarryingCase
{
    /// <summary>Creates a carrying case. Its lid is open while the animator parameter "IsOpen" is set.</summary>
    /// <param name="drawLid">Draws the closed lid. The origin is above the centre of the case, at the height of the hinge.</param>
    /// <param name="hinge">Height and z coordinate of the hinge.</param>
    /// <param name="gripHeight">Height of the handle above the hinge.</param>
    public static Toy Create(string name, Action<MeshBuilder> drawCase, Action<MeshBuilder> drawLid, (float Y, float Z) hinge,
        float gripHeight)
    {
        var model = ToyRig.Create(drawCase);
        model.AddMovingPart(Joint.Lid, new(0, hinge.Y, hinge.Z), mesh =>
        {
            using (mesh.PushTransform(0, 0, -hinge.Z)) drawLid(mesh);
        });
        return new()
        {
            Name = name,
            RiggedModel = model,
            Controller = WorkControllers.CreateOpenable(seconds: .7f, (pose, open) => pose.Rotate(Joint.Lid, x: 106 * open)),
            Sockets =
            [
                Socket.Hold("Inside", new(0, .15f, 0)),
                Socket.Hold("Grip", new(0, gripHeight, -hinge.Z), Joint.Lid),
            ],
        };
    }
}

using Toybox.Toys.Vehicles;

namespace Toybox.Toys;

// How the toys on the shelves beside this one are put together.
public partial class Toy
{
    static readonly Vector3 facingViewer = new(0, 180, 0);

    /// <summary>A still toy from a finished shape, made to another size.</summary>
    static Toy FromModel(string name, Model model, float size = 1, params CollisionShape[] solids) => new()
    {
        Name = name, Model = size == 1 ? model : model.Flattened(size, size, size), CollisionShapes = solids.Length > 0 ? solids : null,
    };

    /// <summary>A body, and parts on it that move.</summary>
    static RiggedModel JointedModel(Action<MeshBuilder> body,
        params ReadOnlySpan<(Joint Joint, Vector3 At, Action<MeshBuilder> Draw)> parts)
    {
        var model = Bodywork.CreateStandingRig();
        model.Add(Joint.Body, Model.Create(body));
        foreach (var (joint, position, draw) in parts)
        {
            model.AddBone(joint, Joint.Body, position);
            model.Add(joint, Model.Create(draw));
        }
        return model;
    }

    /// <summary>Opens and closes when it is asked to.</summary>
    /// <param name="gape">Bends a pose from shut (0) to open (1).</param>
    static Toy OpeningToy(string name, RiggedModel model, Action<Pose, float> gape, params Socket[] spots) => new()
    {
        Name = name, Puppet = model, Controller = WorkMoves.Opening(RideClips.Parked, .7f, gape), Sockets = spots,
    };

    /// <summary>Does its work once at "Work", or as long as "IsWorking" is on.</summary>
    static Toy WorkingToy(string name, RiggedModel model, float seconds, Action<Pose, float> work, params Socket[] spots) => new()
    {
        Name = name, Puppet = model, Controller = WorkMoves.Working(RideClips.Parked, Clip.Loop(name, seconds, work)), Sockets = spots,
    };

    /// <summary>Somebody sits here and looks at the viewer.</summary>
    static Socket Seat(float x, float height, float z = 0, string? called = null, Joint? on = null) =>
        new(SocketKind.Seat, new(x, height, z), facingViewer, on, called);

    static Socket HoldSocket(string called, float x, float height, float z = 0, Joint? on = null) =>
        new(SocketKind.Hold, new(x, height, z), ParentJoint: on, CustomName: called);

    /// <summary>Where a hand takes it.</summary>
    static Socket GripSocket(float x, float height, float z = 0, Joint? on = null) => HoldSocket("Grip", x, height, z, on);
}

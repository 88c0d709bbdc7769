namespace Toybox.Toys;

// Helper methods for building toys. The factory methods in the other partial files of this class use them.
public partial record Toy
{
    static readonly Vector3 facingViewer = new(0, 180, 0);
    static readonly Colour wood = Palette.Straw.Mix(Palette.Carrot, .22f);

    /// <summary>Creates a static toy (without joints) from a model.</summary>
    /// <param name="size">Uniform scale of the model.</param>
    static Toy FromModel(string name, Model model, float size = 1, params CollisionShape[] colliders) => new()
    {
        Name = name,
        Model = size == 1 ? model : model.Scaled(size, size, size),
        CollisionShapes = colliders.Length > 0 ? colliders : null,
    };

    /// <summary>Creates a background toy, which has no shadow and no collider.</summary>
    static Toy CreateBackdropToy(string name, Action<MeshBuilder> draw) =>
        new() { Name = name, Role = RenderRole.Backdrop, Model = Model.Create(draw) };

    /// <summary>Creates a transparent toy without a collider, such as the lens of a magnifying glass.</summary>
    static Toy CreateTransparentToy(string name, Model model, Colour colour, float opacity) => new()
    {
        Name = name,
        Model = model,
        Colour = colour,
        Role = RenderRole.Transparent,
        Opacity = opacity,
        CollisionShapes = [],
    };

    /// <summary>Creates a rigged model with a body and moving parts, each on its own joint.</summary>
    static RiggedModel CreateJointedModel(Action<MeshBuilder> body,
        params ReadOnlySpan<(Joint Joint, Vector3 Position, Action<MeshBuilder> Draw)> parts)
    {
        var model = ToyRig.Create(body);
        foreach (var (joint, position, draw) in parts) model.AddMovingPart(joint, position, draw);
        return model;
    }

    /// <summary>Creates a toy that opens and closes. Its animator has the parameters "Open", "Close" and "IsOpen".</summary>
    /// <param name="poseOpening">Poses the toy for a given opening, from 0 (closed) to 1 (open).</param>
    static Toy CreateOpeningToy(string name, RiggedModel model, Action<Pose, float> poseOpening, params Socket[] sockets) => new()
    {
        Name = name,
        RiggedModel = model,
        Controller = WorkControllers.CreateOpenable(seconds: .7f, poseOpening),
        Sockets = sockets,
    };

    /// <summary>
    /// Creates a toy with a working animation. The animator trigger "Work" plays the animation once. While the parameter "IsWorking" is
    /// set, it loops.
    /// </summary>
    /// <param name="seconds">Duration of the animation, in seconds.</param>
    /// <param name="work">Animation tracks.</param>
    internal static Toy CreateWorkingToy(string name, RiggedModel model, float seconds, PoseTrack[] work, params Socket[] sockets) => new()
    {
        Name = name,
        RiggedModel = model,
        Controller = WorkControllers.CreateWorking(Tracks.Loop(name, seconds, work)),
        Sockets = sockets,
    };

    /// <summary>Creates a seat socket for a figure that faces the camera.</summary>
    static Socket CreateSeatSocket(float height, float x = 0, float z = 0, string? name = null, Joint? joint = null) =>
        new(SocketKind.Seat, new(x, height, z), facingViewer, joint, name);

    /// <summary>Creates a socket for a standing figure that faces the camera.</summary>
    static Socket CreateStandSocket(float height, float x = 0, float z = 0, string? name = null) =>
        new(SocketKind.Stand, new(x, height, z), facingViewer, CustomName: name);

    static Socket CreateHoldSocket(string name, float height, float x = 0, float z = 0, Joint? joint = null) =>
        new(SocketKind.Hold, new(x, height, z), ParentJoint: joint, CustomName: name);

    /// <summary>Creates the socket where a hand grips the toy.</summary>
    static Socket CreateGripSocket(float height, float x = 0, float z = 0, Joint? joint = null) =>
        CreateHoldSocket("Grip", height, x: x, z: z, joint: joint);
}

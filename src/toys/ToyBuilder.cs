namespace Toybox.Toys;

/// <summary>Instantiates a toy: adds its model, animations, colliders and sockets to a scene object.</summary>
sealed class ToyBuilder(Toy toy, SceneObject sceneObject)
{
    public void Build()
    {
        var body = AddRenderer();
        AddAnimation();
        foreach (var shape in toy.CollisionShapes ?? CreateDefaultColliders()) shape.AddTo(GetParent(shape.ParentJoint).Object);
        foreach (var socket in toy.Sockets) AddSocket(socket, GetParent(socket.ParentJoint));
        foreach (var (position, radius) in toy.Lamps) AddLamp(position, radius, sceneObject.Transform);
        foreach (var piece in toy.Pieces) AddPiece(piece, GetParent(piece.ParentJoint));

        Transform GetParent(Joint? joint)
        {
            var jointTransform = joint is null ? null : body?[joint.Value];
            return jointTransform ?? sceneObject.Transform;
        }
    }

    /// <summary>Adds a renderer for the toy's model. Returns the renderer if the toy is rigged, otherwise null.</summary>
    RiggedModelRenderer? AddRenderer()
    {
        if (toy.RiggedModel is null)
        {
            var renderer = sceneObject.Add<ModelRenderer>();
            renderer.Model = toy.Model;
            renderer.Colour = toy.Colour;
            renderer.Opacity = toy.Opacity;
            renderer.Role = toy.Role;
            return null;
        }
        var body = sceneObject.Add<RiggedModelRenderer>();
        body.Role = toy.Role;
        body.CreateJoints(toy.RiggedModel);
        return body;
    }

    void AddAnimation()
    {
        var controller = toy.Controller ?? (toy.IdleClip is null ? null : ObjectControllers.GetLoopController(toy.IdleClip));
        if (controller is not null) sceneObject.Add<Animator>(animator => animator.Controller = controller);
        if (toy.HasProceduralAnimation) sceneObject.Add<ProceduralAnimation>().Voice = toy.Voice;
    }

    static void AddSocket(Socket socket, Transform parent)
    {
        var place = new SceneObject(socket.Name, parent);
        place.Transform.SetLocalTransform(socket.Position, Angle.Euler(socket.Angles), Vector3.One);
        place.Add<SocketMarker>().Kind = socket.Kind;
    }

    static void AddLamp(Vector3 position, float radius, Transform parent)
    {
        var lamp = new SceneObject(name: "Lamp", parent);
        lamp.Transform.LocalPosition = position;
        lamp.Add<LampHalo>().Radius = radius;
    }

    static void AddPiece(ToyPiece piece, Transform parent)
    {
        var part = new SceneObject(piece.Toy.Name, parent);
        part.Transform.LocalPosition = piece.Position;
        piece.Toy.Build(part);
    }

    CollisionShape[] CreateDefaultColliders() => toy.Role == RenderRole.Backdrop ? [] : [CreateBoundsCollider()];

    CollisionShape CreateBoundsCollider()
    {
        var bounds = toy.Bounds;
        // Exclude roots and foundations below the ground from the bounds.
        if (bounds.Min.Y < 0 && bounds.Max.Y > -bounds.Min.Y) bounds = bounds with { Min = bounds.Min with { Y = 0 } };
        return CollisionShape.Box(bounds.Max - bounds.Min, bounds.Centre);
    }
}

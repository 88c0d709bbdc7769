namespace Mobbi.AirplaneAdventures;

/// <summary>How the scenes of this play set put their own models together.</summary>
static class Fittings
{
    /// <summary>A toy without joints. Unless it is told its solids, it is touched at the box around it.</summary>
    public static Toy Prop(string name, Action<MeshBuilder> draw, CollisionShape[]? solids = null) =>
        new() { Name = name, Model = Model.Of(draw), CollisionShapes = solids };

    public static ModelRenderer Glazed(this ModelRenderer look, float opacity = .25f)
    {
        look.Role = RenderRole.Transparent;
        look.Opacity = opacity;
        return look;
    }

    /// <summary>A peg that carries whoever is put on it.</summary>
    public static BaseSnapPeg Peg(this SceneObject thing, string name, Vector3 at, float yaw = 0, bool seats = false)
    {
        var peg = thing.AddChild(name, at, new(0, yaw, 0)).Add<BaseSnapPeg>();
        peg.IsSitPegForHuman = seats;
        peg.IsMountPegForHuman = true;
        return peg;
    }

    /// <summary>An unseen wall that keeps what is thrown at a depth where fingers get at it.</summary>
    public static void AddFence(this Scene scene, float z) =>
        scene.Add("Fence", new(0, 10, z)).Add<BoxCollider>().Size = new(60, 24, 1);

    /// <summary>A spray that goes off once, whenever it is told to play.</summary>
    public static ParticleEffect Puff(Colour colour, int count = 9) => new("Puff", system =>
    {
        system.Model = ParticleArt.Puff;
        system.StartColours = [colour, colour.Mix(Palette.Milk, .5f)];
        system.Loops = system.PlaysOnStart = false;
        system.Rate = 0;
        system.Duration = .2f;
        system.Bursts.Add(new(0, count));
        system.Shape = EmissionShape.Sphere(.4f);
        system.Speed = (1.5f, 3);
        system.Size = (.7f, 1.3f);
        system.Drag = 3;
        system.Lifetime = (.5f, .8f);
        system.SizeOverLife = KeyCurve.Linear((0, .4f), (.25f, 1), (1, 0));
    });

    /// <summary>Makes a template of a spray: each copy goes off at once and clears itself away.</summary>
    public static SceneObject AsTemplate(this SceneObject spray)
    {
        var system = spray.Require<ParticleSystem>();
        system.PlaysOnStart = system.RemovesItself = true;
        spray.IsActive = false;
        return spray;
    }
}

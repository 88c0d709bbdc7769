namespace Mobbi.ConstructionSite;

/// <summary>Colours, looks and small parts that all places share.</summary>
static class SiteModels
{
    public static readonly Colour Steel = new(0xB4BCD0), Rubber = new(0x3A4166);

    public static IReadOnlyList<Look> Crew { get; } =
    [
        Folk.Builder, Folk.Worker, Folk.Doctor.As(Folk.Builder), Folk.Nurse.As(Folk.Worker), Folk.Farmer.As(Folk.Builder),
        Folk.Mechanic.As(Folk.Worker),
    ];

    /// <summary>Puffs that come when they are emitted or played.</summary>
    public static Spray Dust(Colour colour) => new("Dust", system =>
    {
        Spray.Stars.Set(system);
        system.Model = Bits.Puff;
        system.StartColours = [colour, colour.Mix(Palette.Milk, .5f)];
        system.Shape = ParticleShape.Cone(65, .4f);
        system.Size = (.45f, .95f);
        system.Speed = (2, 4.5f);
        system.Gravity = 0;
        system.Drag = 2.5f;
        system.Lifetime = (.5f, .9f);
    });

    /// <summary>Thick drops that come when they are emitted.</summary>
    public static Spray Drops(Colour colour) => new("Drops", system =>
    {
        Spray.Splash.Set(system);
        system.Bursts.Clear();
        system.StartColours = [colour];
    });

    public static Toy Still(string name, Action<MeshBuilder> draw) => new() { Name = name, Model = Model.Of(draw) };

    /// <summary>A moulded part of something that is put together from plain objects.</summary>
    public static SceneObject Part(this SceneObject whole, string name, Model model, Vector3 at = default, Vector3 angles = default)
    {
        var part = whole.Child(name, at, angles);
        part.With<ModelRenderer>().Model = model;
        return part;
    }

    public static SceneObject Boxed(this SceneObject thing, Vector3 size, Vector3 centre = default, bool isTrigger = false)
    {
        var box = thing.With<BoxCollider>();
        box.Size = size;
        box.Centre = centre;
        box.IsTrigger = isTrigger;
        return thing;
    }

    /// <summary>Takes its shapes off, so that fingers and bodies pass through it.</summary>
    public static SceneObject Untouchable(this SceneObject thing)
    {
        foreach (var shape in thing.GetAllBelow<Collider>(inactive: true)) shape.IsEnabled = false;
        return thing;
    }

    /// <summary>Fingers find it, but bodies pass through it.</summary>
    public static void Intangible(this SceneObject thing)
    {
        foreach (var shape in thing.GetAll<Collider>()) shape.IsTrigger = true;
    }

    public static SoundSource WithLoop(this SceneObject thing, string sound)
    {
        var source = thing.With<SoundSource>();
        source.Clip = Sound.Clip(sound);
        source.Loops = true;
        return source;
    }

    /// <summary>A copy of a template, awake, in the place whose code runs.</summary>
    public static SceneObject Spawn(this SceneObject template, Vector3 at, Quaternion? turned = null) =>
        template.Copy(at: at, turned: turned, isActive: true);
}

using Mobbi;

namespace Toybox.Examples;

/// <summary>Gallery page that shows a lighting preset on a backdrop with a few models.</summary>
/// <param name="cameraPosition">Camera position before scaling by <see cref="ToyScale"/>, or null for the default.</param>
sealed class LightPage(LightingPreset lighting, IPrefab backdrop, Action<LightPage> addContent, float toyScale,
    Vector3? cameraPosition = null) : SubScene
{
    public override float ToyScale => toyScale;

    /// <summary>Registers a gallery page for a lighting preset.</summary>
    /// <param name="cameraPosition">Camera position, or null for the default.</param>
    /// <param name="hasHalfSizeVersion">Whether to register a second page with everything at half size.</param>
    public static void Register(string name, LightingPreset lighting, IPrefab backdrop, Action<LightPage> addContent,
        Vector3? cameraPosition = null, bool hasHalfSizeVersion = false)
    {
        RegisterAtScale($"Examples/Light/{name}", toyScale: 1);
        if (hasHalfSizeVersion) RegisterAtScale($"Examples/Light/{name} at half size", toyScale: .5f);

        void RegisterAtScale(string path, float toyScale) =>
            Scenes.Register(path, () => new LightPage(lighting, backdrop, addContent, toyScale, cameraPosition));
    }

    /// <summary>Adds a model to the page. The position is scaled by <see cref="ToyScale"/>.</summary>
    public void AddToy(IPrefab toy, Vector3 position, float yaw = 0, float scale = 1) => Add(toy, position * ToyScale, yaw, scale);

    /// <summary>Adds a person and an animal to the page, half turned towards each other.</summary>
    public void AddFriends(Appearance person, string animal)
    {
        AddToy(Toy.Person(person), new(-3.8f, 0, -.5f), yaw: 155, scale: 1.2f);
        AddToy(Toy.Animal(animal), new(3.8f, 0, 0), yaw: 215, scale: 1.3f);
    }

    /// <summary>Adds a glowing model to the page, such as a lamp. The position is scaled by <see cref="ToyScale"/>.</summary>
    /// <param name="reach">Range of the light that the model casts on other objects, or 0 for a glow only.</param>
    public void AddGlowingToy(IPrefab toy, Vector3 position, Colour colour, float reach = 0, float scale = 1)
    {
        var glow = Add(toy, position * ToyScale, scale: scale).AddChild("Glow", new(0, .7f, -.9f)).Add<Glow>();
        glow.Colour = colour;
        glow.Radius = 1.8f;
        glow.Range = reach;
    }

    /// <summary>Cycles the page's lighting through presets in an endless loop.</summary>
    public void CycleLighting(params LightingPreset[] presets) => LightingZone.Add<DayNightLoop>().presets = presets;

    protected override void Build()
    {
        LightingZone.Lighting = lighting;
        Add(backdrop);
        if (cameraPosition is { } position)
        {
            ViewSettings.cameraRef.LocalPosition = position * ToyScale;
            ViewSettings.gyroPivotRef.LocalPosition = default;
        }
        addContent(this);
    }
}

using Toybox.Toys.Motion;

namespace Toybox.Toys.Practices;

/// <summary>Extension methods that add treatments to the medicine case of a treatment game.</summary>
public static class TreatmentPrefabs
{
    // Size of a treatment's image in the medicine case, in canvas units.
    const float ItemSize = 250;

    static readonly Vector2 touchAreaSize = new(285, 330);

    // Tint of the pale image that marks an empty compartment of the medicine case.
    const float GhostBrightness = .735849f, GhostOpacity = .4117647f;
    static readonly RgbaColour ghostColour = new(GhostBrightness, GhostBrightness, GhostBrightness, Alpha: GhostOpacity);

    static readonly ParticleEffect pouring = new("Pouring", static system =>
    {
        ParticleEffect.Fountain.Configure(system);
        system.Rate = 0;
        system.Speed = (.2f, .6f);
        system.Lifetime = (.3f, .45f);
        system.Size = (.16f, .28f);
    });

    /// <summary>
    /// Adds a treatment to its compartment in the medicine case. A pale image of the treatment marks the compartment while it is empty.
    /// </summary>
    /// <param name="varieties">Images of the treatment while it is dragged. One of them is chosen at random.</param>
    public static Treatment AddTreatment(this UiRect suitcase, Ailment id, string name, Vector2 position, Texture idle,
        IEnumerable<Texture> varieties)
    {
        var compartment = suitcase.AddChild($"{name} compartment", position: position);
        var ghost = compartment.AddPicture("Ghost", idle, new(ItemSize));
        ghost.Colour = ghostColour;
        var item = compartment.AddChild(name, new(ItemSize)).Add<Treatment>();
        item.Id = id;
        item.idleSprite = idle;
        item.varietySprites = [.. varieties];
        item.emptyImage = ghost;
        var rect = item.Require<UiRect>();
        AddTouchArea(rect);
        item.treatmentImage = rect.AddImage("Look", idle, new(ItemSize));
        return item;
    }

    // Adds an invisible touch area that is larger than the treatment, which makes it easier to touch.
    static void AddTouchArea(UiRect item) =>
        item.AddChild("Touch area", touchAreaSize).Add<UiImage>(static area => area.Colour = RgbaColour.Clear);

    /// <summary>Makes a treatment pourable, such as a medicine bottle.</summary>
    /// <param name="colours">Colours of the liquid, one for each variant of the treatment.</param>
    public static Treatment WithPouring(this Treatment bottle, Colour[] colours)
    {
        bottle.varietyColours = colours;
        bottle.varietySplats = [.. colours.Select(TreatmentArt.CreateSplash)];
        bottle.pourParticles = bottle.Require<UiRect>().AddParticleEffect(pouring, new(-92, -30));
        bottle.sfxAddTreatment = "water_drip";
        return bottle;
    }
}

using Toybox.Toys.Motion;

namespace Toybox.Toys.Practices;

/// <summary>Adds the objects of treatment games: the treatments in the medicine case, and the reward.</summary>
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

    public static ParticleEffect ConfettiShower { get; } = new("Confetti", static system =>
    {
        ParticleEffect.Confetti.Configure(system);
        system.Bursts.Clear();
        system.Loops = true;
        system.Rate = 34;
        system.Shape = EmissionShape.Cone(angle: 38, radius: .4f);
        system.Speed = (7, 20);
    });

    /// <summary>
    /// Adds a treatment to its compartment in the medicine case. A pale image of the treatment marks the compartment while it is empty.
    /// </summary>
    /// <param name="varieties">Images for the dragged treatment, one of which is chosen at random.</param>
    public static Treatment AddTreatment(this UiRect suitcase, Ailment id, string name, Vector2 position, Texture idle,
        IEnumerable<Texture> varieties)
    {
        var compartment = suitcase.AddChild($"Place of the {name}", position: position);
        var ghost = compartment.AddPicture("Ghost", idle, new(ItemSize));
        ghost.Colour = ghostColour;
        var item = compartment.AddChild(name, new(ItemSize)).Add<Treatment>();
        item.Id = id;
        item.idleSprite = idle;
        item.varietySprites = [.. varieties];
        item.emptyImage = ghost;
        // An additional invisible image makes the treatment easier to touch.
        item.Require<UiRect>().AddChild("Around it", touchAreaSize).Add<UiImage>(static area => area.Colour = RgbaColour.Clear);
        item.treatmentImage = item.Require<UiRect>().AddImage("Look", idle, new(ItemSize));
        return item;
    }

    public static Treatment WithPouring(this Treatment bottle, Colour[] colours)
    {
        bottle.varietyColours = colours;
        bottle.varietySplats = [.. colours.Select(TreatmentArt.CreateSplash)];
        bottle.pourParticles = bottle.Require<UiRect>().AddParticleEffect(pouring, new(-92, -30));
        bottle.sfxAddTreatment = "water_drip";
        return bottle;
    }

    public static TreatmentReward AddReward(this UiRect sheet, IEnumerable<IPrefab> treats)
    {
        var reward = sheet.AddChild("Reward").Add<TreatmentReward>();
        reward.celebrationBunting = reward.Object.AddCanvasAnimator(CanvasAnimations.Bunting);
        sheet.AddBunting(reward.celebrationBunting);
        reward.starStartPosition = new(-170, -90);
        reward.celebrationStar =
            sheet.AddImage("Star", SvgPictures.Render(Toy.Star(Palette.Honey, hasFace: true), pixels: 448), new(440)).Add<UiButton>();
        // The treat stops halfway between this position and the centre, at twice its size. It must not cover the patient's face there.
        reward.celebrationBaseStartPosition = new(1240, 240);
        reward.treats = [.. treats.Select(toy => sheet.AddPicture("Treat", SvgPictures.Render(toy, pixels: 448), new(250)).Rect)];
        reward.celebrationConfetti = [sheet.AddConfetti(side: -1), sheet.AddConfetti(side: 1)];
        return reward;
    }

    static void AddBunting(this UiRect sheet, Animator animator)
    {
        var bunting = sheet.AddChild("Bunting", position: new(0, 1200));
        bunting.FollowJoint(animator);
        foreach (float side in Drawing.BothSides) bunting.AddToy(Toy.Bunting(width: 7), scale: 190, new(side * 960, 0, -20));
    }

    static ParticleSystem AddConfetti(this UiRect sheet, float side)
    {
        var confetti = sheet.AddParticleEffect(ConfettiShower, new(side * 800, 820));
        confetti.SetTilt(180 - side * 15);
        return confetti;
    }
}

using Toybox.Toys.Motion;

namespace Toybox.Toys.Practices;

/// <summary>Extension method that adds the reward of a treatment game to its canvas: a star, a treat, bunting and confetti.</summary>
public static class RewardPrefabs
{
    // Resolution at which the pictures of toys are rendered.
    const int PicturePixels = 448;

    // Sizes of the reward's images, in canvas units.
    const float StarSize = 440;
    const float TreatSize = 250;

    public static ParticleEffect ConfettiShower { get; } = new("Confetti", static system =>
    {
        ParticleEffect.Confetti.Configure(system);
        system.Bursts.Clear();
        system.Loops = true;
        system.Rate = 34;
        system.Shape = EmissionShape.Cone(angle: 38, radius: .4f);
        system.Speed = (7, 20);
    });

    /// <summary>Adds the reward to the canvas of a treatment game.</summary>
    /// <param name="treats">Treats for the patient, one of which is chosen at random.</param>
    public static TreatmentReward AddReward(this UiRect sheet, IEnumerable<IPrefab> treats)
    {
        var reward = sheet.AddChild("Reward").Add<TreatmentReward>();
        reward.celebrationBunting = reward.Object.AddCanvasAnimator(CanvasAnimations.Bunting);
        sheet.AddBunting(reward.celebrationBunting);
        reward.starStartPosition = new(-170, -90);
        reward.celebrationStar = sheet.AddStar();
        // The treat stops halfway between this position and the centre, at twice its size. It must not cover the patient's face there.
        reward.celebrationBaseStartPosition = new(1240, 240);
        reward.treats = [.. treats.Select(sheet.AddTreat)];
        reward.celebrationConfetti = [sheet.AddConfetti(side: -1), sheet.AddConfetti(side: 1)];
        return reward;
    }

    static void AddBunting(this UiRect sheet, Animator animator)
    {
        var bunting = sheet.AddChild("Bunting", position: new(0, 1200));
        bunting.FollowJoint(animator);
        foreach (float side in Drawing.BothSides) bunting.AddToy(Toy.Bunting(width: 7), scale: 190, new(side * 960, 0, -20));
    }

    static UiButton AddStar(this UiRect sheet)
    {
        var picture = SvgPictures.Render(Toy.Star(Palette.Honey, hasFace: true), PicturePixels);
        return sheet.AddImage("Star", picture, new(StarSize)).Add<UiButton>();
    }

    // The image receives touches, so that dragging the treat to the patient does not change the sub-scene.
    static UiRect AddTreat(this UiRect sheet, IPrefab treat) =>
        sheet.AddImage("Treat", SvgPictures.Render(treat, PicturePixels), new(TreatSize)).Rect;

    static ParticleSystem AddConfetti(this UiRect sheet, float side)
    {
        var confetti = sheet.AddParticleEffect(ConfettiShower, new(side * 800, 820));
        confetti.SetTilt(180 - side * 15);
        return confetti;
    }
}

namespace Mobbi.FoodFun;

/// <summary>Creates the celebration for a finished cake, with bunting and two confetti cannons.</summary>
static class BakingCelebration
{
    /// <summary>Adds the celebration, initially inactive.</summary>
    public static CakeCelebration AddTo(FoodFunSubScene scene)
    {
        var celebration = scene.Add<CakeCelebration>(name: "Celebration");
        celebration.startPosition = new(2, .75f, 1.2f);
        celebration.targetPosition = new(0, 0, .4f);
        celebration.celebrationCake = celebration.Object.AddChild("Finished cake").Transform;
        celebration.bunting = celebration.Object.AddChild("Above", new(0, 14.6f, -1)).AddChild("Bunting").Transform;
        celebration.bunting.Object.IsActive = false;
        celebration.celebrationCake.Object.IsActive = false;
        foreach (float x in new[] { -12, -4, 4, 12 }) scene.Add(Toy.Bunting(), new(x, 0, 0), scale: 1.6f, parent: celebration.bunting);
        celebration.confetti = [AddConfettiCannon(scene, side: -1), AddConfettiCannon(scene, side: 1)];
        return celebration;
    }

    static ParticleSystem AddConfettiCannon(FoodFunSubScene scene, int side)
    {
        var cannon = scene.Add(ParticleEffect.Confetti, new(6 * side, 0, -2));
        cannon.Transform.RotateInWorld(z: 22 * side);
        return cannon.Require<ParticleSystem>();
    }
}

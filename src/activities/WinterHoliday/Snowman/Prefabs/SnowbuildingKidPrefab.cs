namespace Mobbi.WinterHoliday;

/// <summary>Kid in winter clothes who stands beside the snowman.</summary>
static class SnowbuildingKidPrefab
{
    /// <summary>Z coordinate of the kids, in front of the loose bricks.</summary>
    const float ChildrenZ = -3.7f;

    /// <summary>Adds a kid with a scarf in the given colour.</summary>
    public static SnowbuildingKid AddTo(Scene scene, Appearance appearance, float x, Colour scarf)
    {
        var dressed = SnowCharacters.WithWinterClothes(appearance, Palette.Poppy, scarf, SoftHats.Beanie);
        var body = scene.Add(Toy.RoundPerson(dressed), new(x, 0, ChildrenZ), 180 - 8 * x, scale: 1.62f);
        var kid = body.AddSnowCharacter<SnowbuildingKid>();
        body.Require<Animator>().Controller = WinterAnimators.Builders;
        kid.zPos = ChildrenZ;
        kid.PolygonCollider2d = body.Add<Silhouette>(static silhouette =>
            silhouette.Corners = [new(-.5f, .06f), new(.5f, .06f), new(.5f, 2.2f), new(-.5f, 2.2f)]);
        kid.throwClip = body.GetVoiceClip("effort");
        kid.gaspClip = body.GetVoiceClip("gasp");
        kid.laughClip = body.GetVoiceClip("laugh");
        kid.impressedClip = body.GetVoiceClip("wow");
        kid.jumpClip = Sound.GetClip("character_jump");
        kid.snowballHandLeft = body.Require(HoldSockets.LeftHand).Transform;
        kid.snowballHandRight = body.Require(HoldSockets.RightHand).Transform;
        kid.holdingBlockPos = body.AddChild("Overhead hold point", new(0, 2.3f, 0)).Transform;
        return kid;
    }
}

using Toybox.Toys.Scenery;

namespace Mobbi.FestiveFun;

/// <summary>Extension methods that add the living room's fireplace, the presents from its chimney, and its stockings.</summary>
static class FireplaceSetup
{
    static readonly Vector3 position = new(-4.15f, 0, RoomScene.WallZ - .75f);

    /// <summary>Returns the position at an offset from the foot of the fireplace.</summary>
    public static Vector3 AtFireplace(float y, float z, float x = 0) => position + new Vector3(x, y, z);

    /// <summary>Adds the fireplace with its fire, smoke and sparks.</summary>
    public static Fireplace_DECK AddFireplace(this RoomScene scene, Colour wood)
    {
        var fireplaceObject = scene.Add(Toy.Fireplace(new(0xE8D9C3), wood), position, scale: 1.75f);
        HideBuiltInFlame(fireplaceObject);
        return fireplaceObject.Add<Fireplace_DECK>(fireplace =>
        {
            fireplace.flame = scene.Add(new Flame { Range = 10 }, AtFireplace(.65f, -.2f), scale: 1.5f).Require<Flicker>();
            fireplace.smokeParticleSystem = scene.Add(ParticleEffect.Smoke, AtFireplace(1.2f, -.55f), scale: .6f).Require<ParticleSystem>();
            fireplace.fireOnParticles = scene.Add(Weather.Fireflies, AtFireplace(1, -.85f), scale: .1f);
            fireplace.fireOnParticles.Require<ParticleSystem>().SizeFactor = 3;
        });
    }

    /// <summary>Adds the spawner for the presents that come down the chimney.</summary>
    public static Gifts_Respawner AddGiftRespawner(this RoomScene scene)
    {
        var chimney = scene.Add("Chimney", AtFireplace(2.3f, 0));
        return chimney.Add<Gifts_Respawner>(respawner =>
        {
            respawner.floor = scene.AddMarker("Fireplace floor point", AtFireplace(0, -1.65f));
            respawner.finalPosition = scene.AddMarker("Present row position", new(RoomScene.PlinthX, 0, RoomScene.LooseBrickZ));
            respawner.particles = [scene.AddBurst(ParticleEffect.Stars, new(0, -1.3f, -.85f), chimney.Transform, seconds: .4f)];
            respawner.giftsPrefabs =
            [
                AddGift(scene, layers: 3, Festive.Ribbon, Festive.Gold),
                AddGift(scene, layers: 2, Palette.Sky, Festive.Snow),
                AddGift(scene, layers: 3, Festive.Fir, Festive.Ribbon),
            ];
        });
    }

    /// <summary>Adds a stocking hanging from the mantelpiece.</summary>
    public static void AddStocking(this RoomScene scene, Colour colour, float x) =>
        scene.Add(Toy.Stocking(colour), AtFireplace(2.75f, -.9f, x), scale: 1.1f).AddTapResponse(sound: "sfx_bell");

    static void HideBuiltInFlame(SceneObject fireplaceObject)
    {
        fireplaceObject.Get<Animator>()?.Remove();
        fireplaceObject.Require(Joint.Rotor).LocalScale = default;
    }

    static Gift_DECK AddGift(RoomScene scene, int layers, Colour paper, Colour ribbon)
    {
        var gift = scene.MakeBrickTemplate<Gift_DECK>(PresentBrick.CreateShape(layers, ribbon), paper);
        return SubScene.MakeTemplate(gift.Object).Require<Gift_DECK>();
    }
}

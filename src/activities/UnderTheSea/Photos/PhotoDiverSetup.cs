using Toybox.Toys.Effects;

namespace Mobbi.UnderTheSea;

/// <summary>Creates the diver with her camera, and the photos that she can take.</summary>
static class PhotoDiverSetup
{
    static Appearance Look =>
        Characters.Diver with { ClothColour = Palette.Poppy, TrouserColour = Palette.Poppy, TrimColour = Palette.Milk };

    /// <summary>Adds the diver with her camera. She swims back and forth between a point on the left and one on the right.</summary>
    public static SnapHappyDiver AddTo(SubScene scene)
    {
        const float Depth = -1;
        const float MinHeight = PhotosScene.FloorHeight + 1.3f;
        Vector3 left = new(-4.4f, -3.6f, Depth);
        Vector3 right = new(4.4f, -3.6f, Depth);
        var person = scene.Add(Toy.RoundPerson(Look), right, yaw: 230, scale: 1.45f, name: "Diver");
        var diver = person.AddDiver<SnapHappyDiver>(MinHeight, [scene.AddMarker("Left", left), scene.AddMarker("Right", right)]);
        diver.hiClip = Sound.GetClip("vo_character_hi");
        person.Require<DiverSwimming>().swimClip = SeaSounds.GetBubbleSound();
        DiverShadow.AddTo(person, size: 4);
        person.Require<Animator>().SetBool("isHoldingItem", true);
        var camera = person.Require(HoldSockets.BothHands)
            .AddPrefab(Toy.PhotoCamera(Palette.Honey), new(0, -.35f, .35f), yaw: 180, scale: 1.05f);
        diver.photoEffectSelection = AddPhotos(scene, camera.Transform);
        return diver;
    }

    /// <summary>
    /// Adds the photos that the diver can take. The first four show the visiting animals, in the order of
    /// <see cref="SnapHappySeaController.AnimalChoice"/>.
    /// </summary>
    static PhotoEffectImageSelection AddPhotos(SubScene scene, Transform camera)
    {
        var canvas = scene.Add<UiRoot>(name: "Photos");
        canvas.ReferenceSize = new(1280, 720);
        return canvas.AddPhotos<PhotoEffectImageSelection>(camera, PhotoPictures.SeaBed,
            CreatePhoto(SeaCreatures.AdultWhale, yaw: 235, WhaleClips.Chuckling),
            CreatePhoto(SeaCreatures.BabyWhale, yaw: 130, WhaleClips.Chuckling),
            CreatePhoto(SeaCreatures.StripedFish, yaw: 125),
            CreatePhoto(SeaCreatures.BossyFish, yaw: 215),
            CreatePhoto(Toy.Animal("octopus"), yaw: 170),
            CreatePhoto(Toy.RoundPerson(Look), yaw: 170, FeelingClips.Cheering));

        static Portrait CreatePhoto(Toy toy, float yaw, Clip? pose = null) => new(toy) { Yaw = yaw, PoseClip = pose, PoseTime = .5f };
    }
}

using Toybox.Toys.Effects;

namespace Mobbi.WinterHoliday;

/// <summary>Elf with a camera, who takes photos of the children and, sometimes, of somebody unexpected.</summary>
static class CameraElfPrefab
{
    /// <summary>Adds the elf, who follows Santa with his camera.</summary>
    public static void AddTo(Scene scene, Santa santa)
    {
        var body = scene.Add(Toy.RoundPerson(SnowCharacters.Photographer), new(-4.55f, 0, -.4f), yaw: 140, scale: 1.1f, name: "Camera elf");
        var elf = body.AddSnowCharacter<CameraElf>();
        var camera = Toy.PhotoCamera(Palette.Honey).Instantiate(body.Require(HoldSockets.BothHands).Transform, new(0, -.2f, .1f), yaw: 180);
        camera.DisableColliders();
        var canvas = scene.Add<UiRoot>(name: "Photos");
        canvas.ReferenceSize = new(1280, 720);
        elf.santaTransform = santa.Transform;
        Portrait[] unexpectedPhotos =
        [
            CreatePhoto(Toy.Animal("reindeer"), AnimalMoodClips.Giggling, poseTime: .4f),
            CreatePhoto(Toy.RoundPerson(Characters.Santa), ReactionClips.Freaking, poseTime: .5f),
            CreatePhoto(Toy.Animal("penguin"), AnimalMoodClips.Giggling, poseTime: .4f),
        ];
        var childPhotos = SnowCharacters.Children
            .Select(static child => CreatePhoto(Toy.RoundPerson(child), FeelingClips.Cheering, poseTime: .6f));
        elf.extraPhotos = unexpectedPhotos.Length - 1;
        elf.photoEffectSelection = canvas.AddPhotos<PhotoEffectImageSelection>(camera.Transform, GrottoModels.PhotoGround,
            [.. childPhotos, .. unexpectedPhotos]);

        static Portrait CreatePhoto(Toy toy, Clip pose, float poseTime) => new(toy) { Yaw = 165, PoseClip = pose, PoseTime = poseTime };
    }
}

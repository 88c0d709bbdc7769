using Toybox.Toys.Effects;

namespace Mobbi.WinterHoliday;

/// <summary>Elf with a camera, who takes photos of the kids and sometimes of an unexpected character.</summary>
static class CameraElfPrefab
{
    /// <summary>Photo background: a snowy landscape at night.</summary>
    static readonly Texture photoBackground = PhotoSetup.CreateBackground("""
        <linearGradient id='n' x1='0' y1='0' x2='0' y2='1'><stop offset='0' stop-color='#2a348c'/><stop offset='1' stop-color='#6a88e0'/>
        </linearGradient><rect width='512' height='340' fill='url(#n)'/>
        <path d='M0 262 Q130 214 270 254 T512 236 V340 H0Z' fill='#b8ccf8'/>
        <path d='M74 118 l32 58 h-17 l32 60 h-94 l32 -60 h-17Z M440 104 l34 62 h-18 l34 64 h-100 l34 -64 h-18Z' fill='#2f7a74'/>
        <path d='M0 296 Q180 256 330 290 T512 280 V340 H0Z' fill='#f2f6ff'/>
        <g fill='#fff' opacity='.85'><circle cx='40' cy='50' r='6'/>
        <circle cx='130' cy='84' r='5'/><circle cx='180' cy='28' r='6'/><circle cx='322' cy='40' r='5'/><circle cx='372' cy='90' r='6'/>
        <circle cx='466' cy='46' r='5'/><circle cx='146' cy='176' r='5'/><circle cx='350' cy='186' r='5'/></g>
        """);

    /// <summary>Adds the elf with the camera, who turns to Santa to take photos.</summary>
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
        var kidPhotos = SnowCharacters.Children
            .Select(static kid => CreatePhoto(Toy.RoundPerson(kid), FeelingClips.Cheering, poseTime: .6f));
        elf.extraPhotos = unexpectedPhotos.Length - 1;
        elf.photoEffectSelection = canvas.AddPhotos<PhotoEffectImageSelection>(camera.Transform, photoBackground,
            [.. kidPhotos, .. unexpectedPhotos]);

        static Portrait CreatePhoto(Toy toy, Clip pose, float poseTime) => new(toy) { Yaw = 165, PoseClip = pose, PoseTime = poseTime };
    }
}

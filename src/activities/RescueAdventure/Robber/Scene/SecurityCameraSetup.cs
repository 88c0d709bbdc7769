namespace Mobbi.RescueAdventure;

/// <summary>Adds the police station's security camera, which shows photos when tapped.</summary>
static class SecurityCameraSetup
{
    /// <summary>Adds the security camera to the wall of the police station.</summary>
    public static void AddSecurityCamera(this SubScene scene)
    {
        Vector3 position = new(-2.25f, 2.95f, PoliceStationSetup.FrontZ - .2f);
        var camera = scene.Add("Security camera", position, scale: scene.ToyScale).WithModel(SecurityCameraModel.Model);
        camera.Transform.LocalEulerAngles = new(0, -24, 0);
        camera.AddTouchArea(1.5f);
        var canvas = scene.Add<UiRoot>(name: "Photos");
        canvas.ReferenceSize = new(1280, 720);
        camera.Add<SecurityCamera>().photoEffect = canvas.AddPhotos(camera.Transform, MugshotWall,
            CreatePhoto(Toy.RoundPerson(Characters.PoliceOfficer), YardClips.Threatening, time: .8f),
            CreatePhoto(Toy.RoundPerson(Characters.Robber), YardClips.Provoking, time: .5f),
            CreatePhoto(Toy.Animal("dog"), AnimalClips.Calling, time: .4f),
            CreatePhoto(Toy.RoundPerson(Characters.Robber), YardClips.Provoking, time: 1.7f),
            CreatePhoto(Toy.RoundPerson(Characters.PoliceOfficer), YardClips.ThrownAway, time: .67f));

        static Portrait CreatePhoto(Toy toy, Clip pose, float time) => new(toy) { Yaw = 165, PoseClip = pose, PoseTime = time };
    }

    /// <summary>Mugshot background texture for the photos: a wall with a height chart.</summary>
    static Texture MugshotWall => field ??= PhotoSetup.CreateBackground("""
        <linearGradient id='w' x1='0' y1='0' x2='0' y2='1'><stop offset='0' stop-color='#6d83d8'/><stop offset='1' stop-color='#3c4c9c'/>
        </linearGradient><rect width='512' height='340' fill='url(#w)'/>
        <path d='M0 72H512M0 146H512M0 220H512M0 294H512' stroke='#a9b8f0' stroke-width='4' opacity='.5'/>
        <circle cx='468' cy='38' r='13' fill='#ff5a4a'/>
        """);
}

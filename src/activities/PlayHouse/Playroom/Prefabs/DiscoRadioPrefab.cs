using static Mobbi.PlayHouse.HouseSounds;

namespace Mobbi.PlayHouse;

/// <summary>Radio and disco ball. The ball replaces the lamp while the radio is playing.</summary>
sealed class DiscoRadioPrefab(HouseRoom scene, PlayroomController room)
{
    /// <summary>Adds the radio and the disco ball to the playroom.</summary>
    public PlayroomRadio Build(Vector3 position)
    {
        var discoBall = AddDiscoBall(new(-1, 3.85f, -1));

        var sceneObject = scene.Add(Toy.Radio(), position, name: "Radio");
        var radio = sceneObject.Add<PlayroomRadio>();
        radio.room = room;
        radio.animator = sceneObject.AddAnimator(Radios.Controller);
        radio.radioSongs = [GetClip("mus_boogie_loop"), GetClip("mus_disco_loop")];
        radio.staticClip = GetClip("static");
        radio.discoBall = discoBall;
        radio.musicalNotes = scene.Add(Radios.Notes, position.Add(y: .7f, z: -.3f)).Require<ParticleSystem>();
        radio.aSourceLoop = scene.AddInstrument("Songs");
        return radio;
    }

    /// <summary>Adds the disco ball with its light, and the lamp that hangs there while the radio is off.</summary>
    DiscoBall AddDiscoBall(Vector3 position)
    {
        const float LiftHeight = 2;
        var stage = scene.LightingZone;
        var ball = scene.Add("Disco ball", position).AddMirrorBall<DiscoBall>();
        ball.liftHeight = LiftHeight;
        ball.lightToggle = scene.Add("Lamp", position).AddHangingLamp<LightToggle>(Palette.Lagoon);
        ball.lightToggle.room = room;
        ball.lightToggle.liftHeight = LiftHeight;
        ball.stage = stage;
        ball.defaultLighting = stage.Lighting;
        ball.discoLighting = stage.Lighting.Mix(LightingPresets.RoomByNight, .62f);
        var spots = scene.Add<DiscoBallShaderEffect>(position, name: "Disco light");
        spots.brightness = 1.5f;
        spots.projector = spots.Add<Projector>(static projector => projector.FirstColour = new(0xE080FF));
        ball.discoBallShaderEffect = spots;
        ball.spotProjector = spots.projector;
        return ball;
    }
}

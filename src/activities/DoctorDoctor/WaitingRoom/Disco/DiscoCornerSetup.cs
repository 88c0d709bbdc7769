using Toybox.Toys.Thoughts;

namespace Mobbi.DoctorDoctor;

/// <summary>Extension method that adds the disco to the waiting room.</summary>
static class DiscoCornerSetup
{
    /// <summary>Adds the disco ball with its coloured light, and the radio that starts the disco.</summary>
    public static void AddDisco(this WaitingRoomScene scene, WR_SceneController room, Vector3 shelf)
    {
        AddDiscoBall(scene, room, new(-2.4f, 7.3f, 0));
        AddRadio(scene, room, shelf);
    }

    static void AddDiscoBall(WaitingRoomScene scene, WR_SceneController room, Vector3 position)
    {
        var ball = scene.Add("Disco ball", position).AddMirrorBall<DiscoBall>();
        room.discoBall = ball;
        ball.liftHeight = 4;
        ball.raiseSeconds = .5f;
        ball.dropBounce = 0;
        var light = scene.Add<DiscoLight>(position, name: "Disco light");
        room.discoLight = light;
        light.lightingZone = scene.LightingZone;
        light.defaultColor = scene.LightingZone.Lighting;
        var dimRoom = LightingPresets.RoomByDay.Mix(LightingPresets.RoomByNight, .5f);
        light.colors = [.. ball.colourVariations.Select(colour => dimRoom with { SunLight = colour.LinearRgb })];
        light.spotProjector = light.Add<Projector>(static spots => spots.Intensity = 0);
        ball.spotProjector = light.spotProjector;
    }

    static void AddRadio(WaitingRoomScene scene, WR_SceneController room, Vector3 shelf)
    {
        var model = scene.Add(Toy.Radio(Palette.Ocean), shelf.Add(x: .7f), scale: 1.1f);
        var radio = model.Add<WR_NDRadio>();
        room.radio = radio;
        radio.animator = model.AddCanvasAnimator(Radios.Controller);
        radio.discoBall = room.discoBall;
        radio.musicNotes = scene.Add(Radios.Notes, shelf.Add(x: .6f, y: 1.2f, z: -.6f)).Require<ParticleSystem>();
        radio.audioSource = model.Add<SoundSource>(static source => source.Loops = true);
        radio.mainLoop = DoctorSounds.Book.GetClip("mus_tiptoe_loop");
        radio.discoLoops = [DoctorSounds.Book.GetClip("mus_wiggle_loop"), DoctorSounds.Book.GetClip("mus_disco_loop")];
    }
}

using Mobbi.Effects;
using Toybox.Toys.Sounds;
using static Mobbi.AtTheVet.DistractorToys;

namespace Mobbi.AtTheVet;

/// <summary>Builds the prefabs for the distractors, objects that take the place of a pet in a pet hotel box.</summary>
sealed class DistractorPrefabs(SubScene scene)
{
    public PickProp[] Build() => [AddClock(), AddFlowers(), AddRadio()];

    PickClockDistractor AddClock()
    {
        var clock = scene.Add(DistractorToys.Clock, scale: .85f).WithBoxCollider(new(1.9f, 2.2f, .8f), new(0, 1.1f, 0));
        clock.Add<AnalogClock>(face =>
        {
            face.hourHand = AddHand(length: .42f, thickness: .07f);
            face.minuteHand = AddHand(length: .6f, thickness: .05f);
        });
        return MakePropTemplate<PickClockDistractor>(clock);

        Transform AddHand(float length, float thickness)
        {
            var hand = HotelToys.CreateProp("Hand",
                mesh => mesh.SetPaint(Palette.Poppy).AddTube(thickness, segments: 6, default, new(0, length, 0)));
            return scene.Add(hand, new(0, 1.1f, .3f), parent: clock.Transform).Transform;
        }
    }

    PickFlowerDistractor AddFlowers()
    {
        var pot = scene.Add(Pot).WithBoxCollider(new(1.7f, 2.2f, 1.4f), new(0, 1.1f, 0));
        var flowers = MakePropTemplate<PickFlowerDistractor>(pot);
        flowers.bottomFlower = scene.Add(CreatePetals(Palette.Blossom), new(0, .95f, 0), parent: pot.Transform).Transform;
        flowers.topFlower = scene.Add(CreatePetals(Palette.Plum), new(0, 1.5f, 0), scale: .85f, parent: pot.Transform).Transform;
        return flowers;
    }

    PickRadioDistractor AddRadio()
    {
        var root = scene.Add("Radio");
        scene.Add(Toy.Radio(Palette.Ocean), yaw: 180, scale: .9f, parent: root.Transform);
        var radio = MakePropTemplate<PickRadioDistractor>(root);
        radio.particles = Radios.Notes.Instantiate(root.Transform, new(0, 1.1f, .4f)).Require<ParticleSystem>();
        radio.particles.PlaysOnStart = false;
        return radio;
    }

    static T MakePropTemplate<T>(SceneObject sceneObject) where T : PickProp, new()
    {
        sceneObject.Add<MobbiTouchInput>().isDraggable = false;
        var prop = sceneObject.Add<T>();
        SubScene.MakeTemplate(sceneObject);
        return prop;
    }
}

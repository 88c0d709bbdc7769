namespace Mobbi.UnderTheSea;

/// <summary>Creates the diver who swims in front of the sea creature.</summary>
static class GardenDiver
{
    /// <summary>Z coordinate of the diver, in front of the loose bricks.</summary>
    const float Depth = -2.9f;

    /// <summary>Adds the diver, who swims back and forth between a point on the left and one on the right.</summary>
    public static MaleDiver AddTo(SubScene scene)
    {
        const float Height = -4.6f;
        var appearance = Characters.Ravi.DressedAs(Characters.Diver) with
        {
            ClothColour = Palette.Carrot, TrouserColour = Palette.Carrot, TrimColour = Palette.Milk,
        };
        var person = scene.Add(Toy.RoundPerson(appearance), new(4, Height, Depth), yaw: 225, scale: 1.15f, name: "Diver");
        Transform[] swimPoints = [scene.AddMarker("Left", new(-4, Height, Depth)), scene.AddMarker("Right", new(4, Height, Depth))];
        var diver = person.AddDiver<MaleDiver>(CreatureScene.FloorHeight + 1.3f, swimPoints);
        diver.zPos = Depth;
        diver.hiClip = Sound.GetClip("vo_character_hello");
        diver.laughClip = Sound.GetClip("vo_character_giggle");
        diver.fartParticles = person.AddParticles(AirBubbles.Puff, new(0, -.7f, -.6f));
        diver.tickleParticles = person.AddParticles(AirBubbles.Puff, new(0, .6f, .8f));
        SetUpSwimming(person.Require<DiverSwimming>());
        return diver;
    }

    static void SetUpSwimming(DiverSwimming swimming)
    {
        swimming.maxHeight = -3.75f;
        swimming.dragAngleOffset = 100;
        swimming.bubbleIntervals = new(FastDrag: 1.65f, SlowDrag: 4, Swimming: 1.65f);
    }
}

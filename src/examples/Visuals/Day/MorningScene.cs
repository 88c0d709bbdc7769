/*
 * Sets the light, the sounds and the toys of the morning place, on land that is shared with its
 * neighbours. The farmer is run by EarlyBird, the animals by Friend, and the gull by its own
 * crossing component, which gets this scene's Data.
 */
using Mobbi;
using Mobbi.Tottle;

namespace Toybox.Examples;

/// <summary>The farm wakes up: a farmer who stretches, hungry animals, and gulls that look for breakfast.</summary>
sealed class MorningScene : SubScene
{
    protected override bool SharesLand => true;

    protected override void Build()
    {
        Stage.Mood = DayMoods.Morning;
        (Data.musicLoop, Data.ambientLoop) = (Sound.Clip("mus_farm_loop"), Sound.Clip("ambience_farm_morning_loop"));
        Add(Toy.Barn(), new(-6.2f, 0, 8.2f), -8, .95f);
        Add(Toy.VegetableBed(), new(7.8f, 0, 6.4f));
        // They grow to the right, 2.6, 3.1 and 3.6, while each stands .3 nearer than the one
        // before.
        for (int i = 0; i < 3; i++) Add(Toy.Sunflower(2.6f + i * .5f), new(3.1f + i * 1.05f, 0, 9.6f - i * .3f), 170 + i * 15);
        Add(Toy.HayRoll(), new(-12.2f, 0, 5.4f), -30);
        for (int i = 0; i < 3; i++) Add(Toy.Fence(), new(7.2f + i * Grid.Tile, 0, 10.6f));

        var farmer = Add(Toy.Person(Folk.Farmer), new(1.2f, 0, 1.4f), 170, name: "Farmer");
        // EarlyBird looks up the head and the face when it starts and uses both without a check,
        // so the farmer needs all three.
        farmer.WithHead<TottleHead>();
        farmer.WithFace<TottleHumanFace>();
        farmer.With<EarlyBird>();
        Friendly(Toy.Animal("sheep"), new(-4.6f, 0, 1.8f), 140, "Shake", "sheep_baa");
        Friendly(Toy.Animal("cow"), new(6.6f, 0, 1.2f), -140, "Shake", "cow_moo");
        Friendly(Toy.Animal("chicken"), new(-1.6f, 0, -1.6f), 120, "Hop", "chicken_cluck");
        Friendly(Toy.Animal("chicken"), new(4, 0, -2.2f), -110, "Hop", "rooster_crow");
        var gull = Add(SkyLife.Seagull, new(0, 11, 12), scale: 1.2f).Get<ScreenCrossingSeagull>()!;
        (gull.transitionData, gull.timeBetweenAppearances, gull.timeToMoveAcrossScreen) = (Data, 5, 9);
    }

    /// <summary>
    /// Gives the animal one move and one sound, used both for move and sound and for call and
    /// callSound.
    /// </summary>
    void Friendly(Toy toy, Vector3 at, float yaw, string move, string sound)
    {
        var friend = Add(toy, at, yaw).With<Friend>();
        (friend.move, friend.sound, friend.call, friend.callSound) = (move, sound, move, sound);
    }
}

using Mobbi;

namespace Toybox.Examples;

/// <summary>
/// A room at night, at half size: 12.5 units wide. When the lamp goes out, stars wander over the walls and everybody sleeps.
/// </summary>
sealed class BedroomScene : SubScene
{
    public override float ToySize => .5f;

    protected override void Build()
    {
        Stage.Mood = Moods.RoomByNight;
        Data.musicLoop = Sound.Clip("mus_bedtime_loop");
        Add(new RoomBackdrop(Pattern.Boards(new(0xC89868)), Pattern.Dots(new(0xA8B4E8), new(0xBCC6F0)))
        {
            Lower = Pattern.Boards(new(0x8894D0)) with { IsTurned = true },
            Windows = [new(5.5f) { Curtains = Palette.Honey }],
        });
        Add(Toy.Rug(Palette.Blossom, Palette.Milk, 9, 5), new(1.9f, 0, -.3f));
        Add(Toy.BookShelf(), new(-5.4f, 0, 3.2f), 10).Answers("sfx_wood_knock");
        Add(Toy.RockingHorse(), new(5, 0, 2.2f), 240).Answers("horse_neigh");

        var room = AddController<BedroomController>();
        room.stage = Stage;
        room.stars = Add<Projector>(new(0, 2.5f, -1));
        room.stars.ThrowsStars = true;
        var table = Add(Toy.BedsideTable(), new(-.2f, 0, 1.6f), scale: 1.2f);
        room.lamp = Add(Toy.TableLamp(), new(0, 1.6f, 0), scale: 1.5f, parent: table.Transform, name: "Lamp").With<Friend>();
        room.lamp.move = room.lamp.call = "Wobble";
        room.lamp.sound = room.lamp.callSound = "camera_click";
        room.glow = room.lamp.Object.Child("Glow", new(0, 1.1f, -.9f)).With<Glow>();
        room.glow.Reach = 8;

        var bed = Add(Toy.Bed(), new(-3, 0, .9f), 20);
        var child = Add(Toy.Person(Folk.SleepyChild), parent: bed.GetBelow<SpotMark>()!.Transform, name: "Child");
        child.Get<Animator>()!.Controller = FigureMoves.InBed;
        room.sleepers =
        [
            child.Get<Animator>()!,
            AddPet(room, "bear", new(1.3f, 0, -.9f), 170, "bear_growl"),
            AddPet(room, "cat", new(3.1f, 0, -.6f), 205, "cat_meow"),
        ];
    }

    Animator AddPet(BedroomController room, string kind, Vector3 at, float yaw, string voice)
    {
        var pet = Add(Toy.AnimalFigure(kind), at, yaw, 1.3f).With<Friend>();
        pet.sound = pet.callSound = voice;
        room.hosts.Add(pet);
        return pet.Get<Animator>()!;
    }
}

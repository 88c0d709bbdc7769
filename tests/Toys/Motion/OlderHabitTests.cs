using Mobbi;
using Toybox.Toys.Faces;
using Toybox.Toys.People;

namespace Toybox.Toys.Tests;

/// <summary>Tests of the character habits with real toys and animations, at both toy sizes.</summary>
public sealed class OlderHabitTests
{
    sealed class Yard(float size, string kind) : Scene
    {
        public AbstractCharacter figure = null!;
        public BaseSnapPeg seat = null!;

        public override float ToyScale => size;

        protected override void Build()
        {
            Add<Camera>(new Vector3(0, 3, -24) * size).IsMain = true;
            seat = Add(Toy.Stump(), at: new(2, 0, 0)).AddChild("Peg", new(0, .84f, 0)).Add<BaseSnapPeg>(peg => peg.IsSitPegForHuman = true);
            var toy = Add(kind == "animal" ? Toy.Animal("dog") : Toy.RoundPerson(Characters.Mei), name: "Figure");
            if (kind == "carried")
            {
                toy.AddHeadController<MobbiCharacterHead>();
                toy.Add<DraggableItem>();
            }
            figure = kind switch
            {
                "animal" => toy.AddCharacter<Animal>(),
                "person" => toy.AddCharacter<Human>(),
                _ => toy.Add<DraggableCharacter>(),
            };
        }
    }

    [Theory]
    [InlineData("person", 1)]
    [InlineData("person", .5f)]
    [InlineData("animal", .5f)]
    [InlineData("carried", 1)]
    [InlineData("carried", .5f)]
    public void It_walks_to_a_seat_eats_there_and_walks_off_again(string kind, float size)
    {
        World.Start();
        var yard = new Yard(size, kind);
        Scenes.Open(yard);
        World.Simulate(.1f);
        var figure = yard.figure;
        bool hasEatenSeated = false, isThrough = false;
        figure.animator!.EventReached += mark => hasEatenSeated |= mark == "Eaten" && figure.Seat == yard.seat;
        figure.Do(Lunch);
        for (float time = 0; time < 12 && figure.IsBusy; time += Time.FrameSeconds)
        {
            World.Step();
            Assert.Equal(size, figure.Transform.Scale.Y, .001f);
            Assert.InRange(figure.Transform.Position.Y, 0, 1.7f * size);
        }
        World.Simulate(.5f);
        Assert.True(hasEatenSeated && isThrough && figure.IsIdle());
        Assert.Equal(new(-1, 0, 0), figure.Transform.Position);
        Assert.Null(yard.seat.AttachedItem);

        IEnumerator<Wait> Lunch(CharacterTask task)
        {
            yield return task.GoTo(new(1, 0, 0));
            yield return task.HopOnto(yard.seat);
            yield return task.PlayAnimation("Eat");
            yield return task.GoTo(new(-1, 0, 0));
            yield return task.TurnTo(Camera.Main!.Transform);
            isThrough = true;
        }
    }
}

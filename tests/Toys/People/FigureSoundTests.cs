using Mobbi;
using Mobbi.Tottle;
using Mobbi.Tottle.States;
using Toybox.Synth;
using Toybox.Toys.Faces;
using Toybox.Toys.Motion;
using Toybox.Toys.People;
using Toybox.Toys.Sounds;

namespace Toybox.Toys.Tests;

public sealed class FigureSoundTests : ISoundEventListener
{
    readonly List<string> events = [];

    public FigureSoundTests()
    {
        World.Start();
        Sound.Library = new SoundLibrary();
        Sound.AddListener(this);
        new SceneObject("Camera").Add<Camera>().Transform.Position = new(0, 1, -12);
    }

    bool ISoundEventListener.ListensTo(string name) => name.EndsWith("_started", StringComparison.Ordinal);

    void ISoundEventListener.OnSoundEvent(string name, Transform? from) =>
        events.Add(RecipeBook.Find(new(name[..^"_started".Length])).Title);

    static MobbiTottle AddFigure(Toy toy, float x = 0)
    {
        var figure = toy.Instantiate(at: new(x, 0, 0), yaw: 180).AddFigure<MobbiTottle>();
        World.Simulate(.1f);
        return figure;
    }

    [Theory]
    [InlineData(null, "Laugh", "People.Laugh")]
    [InlineData(null, "Wave", "People.Hello")]
    [InlineData(null, "Fret", "People.UhOh")]
    [InlineData(null, "Fart", "People.Effort Water.Fart")]
    [InlineData(null, "Hop", "Springs.Jump Bricks.Land")]
    [InlineData(null, "Eat", "Food.Munch Food.Munch People.Yum")]
    [InlineData(null, "CelebrateInTrain", "People.Whee")]
    [InlineData(null, "WakeUp", "People.Startled")]
    [InlineData("white pug", "Laugh", "Animals.Dog")]
    [InlineData("hen", "Wave", "Animals.Chicken")]
    public void A_movement_is_heard_once_and_only_where_it_is_seen(string? species, string trigger, string recipes)
    {
        var toy = species is null ? Toy.Person(Characters.Leo) : Toy.AnimalFigure(species);
        foreach (var figure in new[] { AddFigure(toy, x: 30), AddFigure(toy) })
        {
            var animator = figure.Get<Animator>()!;
            animator.SetBool("IsIdle", false);
            animator.SetTrigger(trigger);
            World.Simulate(3);
        }
        Assert.Equal(recipes, string.Join(' ', events));
    }

    [Theory]
    [InlineData(null, "People.Hello People.Snore")]
    [InlineData("white pug", "Animals.Dog People.Snore")]
    public void Whoever_gives_a_finger_no_other_answer_says_hello_and_in_its_sleep_it_snores(string? species, string recipes)
    {
        var figure = AddFigure(species is null ? Toy.Person(Characters.Leo) : Toy.AnimalFigure(species));
        figure.Require<IGreeter>().Greet();
        World.Simulate(1);
        figure.TrySetState(new SleepingState());
        World.Simulate(.5f);
        events.RemoveAll(static title => title == "People.Snore");
        figure.Require<IGreeter>().Greet();
        World.Simulate(.1f);
        Assert.Equal(recipes, string.Join(' ', events));
    }

    [Fact]
    public void Who_is_unhappy_has_no_hello_to_give_and_nobody_interrupts_himself()
    {
        var figure = AddFigure(Toy.Person(Characters.Leo));
        figure.Require<ProceduralAnimation>().Face = Face.Tearful;
        Assert.True(figure.Require<IGreeter>().Greet());
        Assert.False(figure.Require<IGreeter>().Greet());
        World.Simulate(.1f);
        Assert.Equal(["People.UhOh"], events);
    }

    [Fact]
    public void Who_snores_already_snores_on_at_a_tap_and_is_no_answer_to_it()
    {
        var figure = AddFigure(Toy.Person(Characters.Leo));
        figure.TrySetState(new SleepingState());
        World.Simulate(.5f);
        Pointers.Press(0, new(5, 5));
        World.Step();
        Assert.False(figure.Require<IGreeter>().Greet());
        World.Simulate(5);
        Sound.StopAll();
        Assert.True(figure.Require<IGreeter>().Greet());
    }

    [Fact]
    public void Steps_are_heard_while_it_walks()
    {
        var target = new SceneObject("Goal").Transform;
        target.Position = new(3, 0, 0);
        var leo = AddFigure(Toy.Person(Characters.Leo), x: -3);
        leo.Seek(target, .3f);
        World.Simulate(8);
        Assert.InRange(events.Count(recipe => recipe == "Bricks.Step"), 3, 20);
        events.Clear();
        World.Simulate(3);
        Assert.Empty(events);
    }

    [Fact]
    public void Children_speak_higher_than_mothers_and_those_higher_than_fathers()
    {
        int[] periods =
            [.. new[] { Characters.Mei, Characters.Rulla,
            Characters.Caspel }.Select(appearance => Period(Voice.ForAppearance(appearance).GetSoundName("wave")))];
        Assert.True(periods[0] < .9 * periods[1] && periods[1] < .9 * periods[2], string.Join(' ', periods));

        // Returns the fundamental period of the long second syllable, in samples, determined by autocorrelation.
        static int Period(string name)
        {
            float[] wave = RecipeBook.Synthesise(name).Samples[Audio.ToSampleCount(.4)..];
            return Enumerable.Range(90, 300)
                .MaxBy(shift => Enumerable.Range(0, 1500).Sum(i => wave[i] * wave[i + shift]) * (1 - shift / 1e3));
        }
    }
}

using Mobbi;
using Mobbi.Tottle;
using Mobbi.Tottle.States;
using Toybox.Synth;
using Toybox.Toys.Faces;
using Toybox.Toys.Motion;
using Toybox.Toys.People;
using Toybox.Toys.Sounds;

namespace Toybox.Toys.Tests;

/// <summary>Tests of the sounds that figures make. Records the title of the synthesiser recipe of each sound that starts.</summary>
public sealed class FigureSoundTests : ISoundEventListener
{
    readonly List<string> playedRecipes = [];

    public FigureSoundTests()
    {
        World.Start();
        Sound.Library = new SoundLibrary();
        Sound.AddListener(this);
        new SceneObject(name: "Camera").Add<Camera>().Transform.Position = new(0, 1, -12);
    }

    bool ISoundEventListener.ListensTo(string name) => name.EndsWith("_started", StringComparison.Ordinal);

    void ISoundEventListener.OnSoundEvent(string name, Transform? from) =>
        playedRecipes.Add(RecipeBook.Find(new(name[..^"_started".Length])).Title);

    static MobbiTottle AddFigure(Toy toy, float x = 0)
    {
        var figure = toy.Instantiate(position: new(x, 0, 0), yaw: 180).AddFigure<MobbiTottle>();
        World.Simulate(.1f);
        return figure;
    }

    static Toy CreateToy(string? species) => species is null ? Toy.Person(Characters.Leo) : Toy.AnimalFigure(species);

    [Theory]
    [InlineData(null, "Laugh", "LaughterSounds.Laugh")]
    [InlineData(null, "Wave", "GreetingSounds.Hello")]
    [InlineData(null, "Fret", "ComplaintSounds.UhOh")]
    [InlineData(null, "Fart", "ExclamationSounds.Effort BodySounds.Fart")]
    [InlineData(null, "Hop", "BounceSounds.Jump CollisionSounds.Land")]
    [InlineData(null, "Eat", "EatingSounds.Munch EatingSounds.Munch ExclamationSounds.Yum")]
    [InlineData(null, "CelebrateInTrain", "ExclamationSounds.Whee")]
    [InlineData(null, "WakeUp", "ExclamationSounds.Startled")]
    [InlineData("white pug", "Laugh", "DogSounds.Dog")]
    [InlineData("hen", "Wave", "ChickenSounds.Chicken")]
    public void Animation_has_a_sound_only_if_the_figure_is_on_the_screen(string? species, string trigger, string recipes)
    {
        var toy = CreateToy(species);
        foreach (var figure in new[] { AddFigure(toy, x: 30), AddFigure(toy) })
        {
            var animator = figure.Get<Animator>()!;
            animator.SetBool("IsIdle", false);
            animator.SetTrigger(trigger);
            World.Simulate(3);
        }
        Assert.Equal(recipes, string.Join(' ', playedRecipes));
    }

    [Theory]
    [InlineData(null, "GreetingSounds.Hello SleepSounds.Snore")]
    [InlineData("white pug", "DogSounds.Dog SleepSounds.Snore")]
    public void Greeting_is_a_hello_or_snoring_while_asleep(string? species, string recipes)
    {
        var figure = AddFigure(CreateToy(species));
        figure.Require<IGreeter>().Greet();
        World.Simulate(1);

        figure.TrySetState(new SleepingState());
        World.Simulate(.5f);
        playedRecipes.RemoveAll(static title => title == "SleepSounds.Snore");
        figure.Require<IGreeter>().Greet();
        World.Simulate(.1f);

        Assert.Equal(recipes, string.Join(' ', playedRecipes));
    }

    [Fact]
    public void Sad_figure_has_another_greeting_and_does_not_interrupt_itself()
    {
        var figure = AddFigure(Toy.Person(Characters.Leo));
        figure.Require<ProceduralAnimation>().Face = Face.Tearful;
        Assert.True(figure.Require<IGreeter>().Greet());
        Assert.False(figure.Require<IGreeter>().Greet());
        World.Simulate(.1f);
        Assert.Equal(["ComplaintSounds.UhOh"], playedRecipes);
    }

    [Fact]
    public void Figure_that_snores_already_does_not_greet()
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
    public void Steps_are_audible_while_a_figure_walks()
    {
        var target = new SceneObject(name: "Goal").Transform;
        target.Position = new(3, 0, 0);
        var leo = AddFigure(Toy.Person(Characters.Leo), x: -3);

        leo.Seek(target, stoppingDistance: .3f);
        World.Simulate(8);
        Assert.InRange(playedRecipes.Count(recipe => recipe == "CollisionSounds.Step"), 3, 20);

        playedRecipes.Clear();
        World.Simulate(3);
        Assert.Empty(playedRecipes);
    }

    [Fact]
    public void Pitch_of_voices_depends_on_age_and_gender()
    {
        Appearance[] characters = [Characters.Mei, Characters.Rulla, Characters.Caspel];
        int[] periods = [.. characters.Select(static character => MeasurePeriod(Voice.ForAppearance(character).GetSoundName("wave")))];
        Assert.True(periods[0] < .9 * periods[1], string.Join(' ', periods));
        Assert.True(periods[1] < .9 * periods[2], string.Join(' ', periods));

        // Returns the period of the sound's second syllable in samples, measured by autocorrelation.
        static int MeasurePeriod(string name)
        {
            const int MinPeriod = 90;
            const int WindowLength = 1500;
            float[] samples = SoundSynthesis.Generate(name).Samples[Audio.ToSampleCount(.4)..];
            return Enumerable.Range(MinPeriod, 300).MaxBy(period =>
            {
                float correlation = Enumerable.Range(0, WindowLength).Sum(i => samples[i] * samples[i + period]);
                // Prefers the shortest of several similar periods.
                return correlation * (1 - period / 1e3);
            });
        }
    }
}

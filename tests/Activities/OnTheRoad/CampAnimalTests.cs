namespace Mobbi.OnTheRoad.Tests;

/// <summary>Tests for the animals that come to listen to the guitar.</summary>
public sealed class CampAnimalTests : CampFixture
{
    [Fact]
    public void A_listening_animal_runs_off_when_a_camper_is_dragged_into_it()
    {
        LetBothCampersOut();
        play.Tap("Guitar");
        var animals = Camp.animals;
        play.WaitUntil(() => animals.ActiveAnimal is { IsIdle: true, Transform.Position.X: > -4 and < 4 }, timeout: 30);

        var animal = animals.ActiveAnimal!;
        play.Drag(Lorvo.Object.Name, to: animal.Transform.Position, holdSeconds: .5f);

        Assert.True(animal.HasCollided);
    }

    [Fact]
    public void An_animal_that_listens_to_a_camper_at_the_edge_stays_on_the_screen()
    {
        const int SongCount = 4;
        LetBothCampersOut();
        var animals = Camp.animals;
        for (int song = 0; song < SongCount; song++)
        {
            GiveTo(Lorvo, Camp.guitar);
            play.WaitUntil(() => animals.ActiveAnimal is not null).Wait(9);
            Assert.InRange(Camera.Main!.ToViewport(animals.ActiveAnimal!.Transform.Position).X, .05f, .95f);

            Camp.guitar.Release();
            play.WaitUntil(() => animals.ActiveAnimal is null);
        }
    }
}

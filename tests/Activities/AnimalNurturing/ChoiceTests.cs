namespace Mobbi.AnimalNurturing.Tests;

public sealed class ChoiceTests
{
    readonly PlaySession play;
    readonly SceneController_PETSMenu house;

    public ChoiceTests()
    {
        AnimalNurturingSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene(AnimalNurturingSet.SceneName)).Wait(1.5f);
        house = SceneController_PETSMenu.Instance;
    }

    [Fact]
    public void A_drag_beside_a_pedestal_chooses_no_pet()
    {
        var pedestals = Scenes.FindAll<Renderer>().Where(static renderer => renderer.Name.StartsWith("Plinth", StringComparison.Ordinal));
        foreach (var pedestal in pedestals)
        {
            var beside = Camera.Main!.ToScreen(pedestal.Bounds.Min with { Z = 0 }).AsVector2();
            play.Touch(beside).MoveTo(beside - new Vector2(100, 0)).Lift().Wait(1);
            Assert.Null(house.pet.petObject);
        }
        play.Tap("Cat").Wait(1);

        Assert.Equal(PetType.Cat, house.pet.petType);
        Assert.NotNull(house.pet.petObject);
    }

    [Fact]
    public void The_elephant_can_be_stroked_on_its_large_ears()
    {
        house.pet.SelectOption(PetType.Elephant);
        play.Wait(4);
        var ear = house.pet.petObject!.Require(Joint.EarRight).PointToWorld(new(.8f, 0, 0));
        play.Tap(ear);

        Assert.Equal(1, house.petting.tapCount);
    }
}

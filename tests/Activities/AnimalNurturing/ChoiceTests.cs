namespace Mobbi.AnimalNurturing.Tests;

public sealed class ChoiceTests
{
    [Fact]
    public void A_finger_beside_a_pedestal_chooses_nobody()
    {
        AnimalNurturingSet.Register();
        var play = Play.Open(PlaySet.WayTo(AnimalNurturingSet.SceneName)).Run(1.5f);
        var house = SceneController_PETSMenu.Instance;
        foreach (var plinth in Scenes.FindAll<Renderer>().Where(static each => each.Name.StartsWith("Plinth", StringComparison.Ordinal)))
        {
            var beside = Camera.Main!.ToScreen(plinth.Bounds.Low with { Z = 0 }).AsVector2();
            int finger = play.Press(beside);
            play.Move(finger, beside - new Vector2(100, 0)).Release(finger).Run(1);
            Assert.Null(house.pet.petObject);
        }
        play.Tap("Cat").Run(1);
        Assert.Equal(PetType.Cat, house.pet.petType);
        Assert.NotNull(house.pet.petObject);
    }
}

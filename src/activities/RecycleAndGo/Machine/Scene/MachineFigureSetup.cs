namespace Mobbi.RecycleAndGo;

/// <summary>Builds the figures in the workshop: a mechanic at the machine, a worker who brings bricks, and kids.</summary>
sealed class MachineFigureSetup(SubScene scene, MNSceneController controller)
{
    public void AddFigures()
    {
        const float OffscreenX = 7;
        controller.zuby = AddFigure(Characters.Mechanic, new(-1.95f, 0, MachineScene.PeopleZ));
        controller.guy = AddFigure(Characters.Builder, new(-8, 0, MachineScene.PeopleZ));
        controller.guy.Object.DisableColliders();
        controller.kidRespawn = scene.AddMarker("Entry point", new(OffscreenX, 0, MachineScene.PeopleZ), yaw: -90);
        controller.kidIdlePosition = scene.AddMarker("Idle position", new(2.7f, 0, MachineScene.PeopleZ));
        Appearance[] kids = [Characters.Leo, Characters.Mei, Characters.Noor, Characters.Tom, Characters.Zuri, Characters.Otto];
        foreach (var appearance in kids)
        {
            var kid = AddFigure(appearance, new(OffscreenX, 0, MachineScene.PeopleZ));
            kid.Object.IsActive = false;
            controller.kids.Add(kid);
        }
    }

    MNTottle AddFigure(Appearance appearance, Vector3 position)
    {
        var toy = Toy.Person(appearance);
        var body = scene.Add(toy, position, SubScene.FacingCamera, scale: 1.1f);
        float height = toy.Bounds.Max.Y;
        var hands = body.AddChild("Overhead hold point", new(0, height, 0));
        foreach (var gift in RecycledGiftDefinition.All.DistinctBy(static gift => gift.Type))
        {
            var holdPoint = body.AddChild($"{gift.Type} hold point", new(0, height + gift.Lift, 0));
            holdPoint.Add<MNGiftHoldPoint>(point =>
            {
                point.type = gift.Type;
                point.holdPosition = HoldPosition.BothHands;
            });
        }
        return body.AddFigure<MNTottle>(figure =>
            figure.stackHoldPoint = hands.Add<PropHoldPoint>(static point => point.holdPosition = HoldPosition.BothHands));
    }
}

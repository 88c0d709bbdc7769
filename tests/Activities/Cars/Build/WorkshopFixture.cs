namespace Mobbi.Cars.Tests;

/// <summary>Base class for tests in the car workshop, with helpers that choose the parts of a car.</summary>
public abstract class WorkshopFixture
{
    protected readonly PlaySession play;
    protected readonly BuildACarController controller;

    protected WorkshopFixture()
    {
        CarsSet.Register();
        play = PlaySession.Open(PlaySet.PrepareEntryScene("Cars/Build")).WaitUntil(static () => IsInWorkshop);
        controller = BuildACarController.Instance!;
    }

    protected static bool IsInWorkshop =>
        SubSceneSession.Current is { HasArrived: true } session && session.Object.Scene.Name == "Cars/Build";

    protected BuildACarCustomer Customer => controller.Object.Scene.FindAll<BuildACarCustomer>().First(controller.IsActiveCustomer);

    protected BuildACarUIElement[] Slots => controller.buildACarSelectionPanel.menuOptions;

    protected void WaitForParts() => play.WaitUntil(() => controller.buildACarSelectionPanel.IsActive).Wait(.8f);

    protected void BuildDreamCar()
    {
        ChoosePart(part => part == Customer.carBaseDreamComponent);
        ChoosePart(part => part == Customer.carTopDreamComponent);
        play.WaitUntil(() => controller.IsBuildComplete).Wait(.2f);
    }

    protected void ChooseFirstPart() => ChoosePart(static _ => true);

    /// <summary>Taps the first slot of the parts panel whose car part matches a condition.</summary>
    protected void ChoosePart(Func<BuildACarCarComponent, bool> matches)
    {
        WaitForParts();
        play.Tap(Slots.First(slot => matches(slot.CarComponentPrefab)).Name).Wait(.6f);
    }

    protected static bool IsSmallBase(BuildACarCarComponent part) => part.Get<ComponentType_Base>()?.baseType == CarSelector.BaseType.Small;
}

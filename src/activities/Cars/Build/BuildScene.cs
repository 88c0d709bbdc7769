namespace Mobbi.Cars;

/// <summary>Morning on the forecourt of a red workshop.</summary>
sealed class BuildScene : SubScene
{
    public override float ToySize => .5f;

    protected override void Build()
    {
        Stage.Mood = Moods.Morning;
        Add(new StreetBackdrop());
        Add(new Car(CarSelector.BaseType.Big_1_White, CarSelector.TopType.RaceCar_Red), new(0, 0, 0), 90);
    }
}

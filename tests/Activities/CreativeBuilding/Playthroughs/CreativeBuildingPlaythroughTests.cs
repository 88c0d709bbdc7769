namespace Mobbi.CreativeBuilding.Tests;

public sealed class CreativeBuildingPlaythroughTests() : PlaythroughTests(CreativeBuildingSet.Register)
{
    // Automated playthrough of a puzzle book with a single kind of gesture. Fails at the first brick that does not reach its position.
    sealed class OneWayPlaythrough(string place, Hand hand) : BookPlaythrough(place, hand);

    public static TheoryData<string> Books =>
        [CreativeBuildingSet.PuzzlesName, .. CreativeBuildingSet.AllPacks.Select(static pack => $"{pack.Activity}")];

    [Theory]
    [MemberData(nameof(Books))]
    public void Every_model_can_be_built_by_taps_alone_and_by_drags_alone(string book)
    {
        RunTrial("start 4:3", Hand.Taps);
        RunTrial("start 16:9", Hand.Drags);

        void RunTrial(string trial, Hand hand) => Trial.Run(
            new(() => new OneWayPlaythrough(book, hand), trial, PlaythroughSettings.Seed, PlaythroughSettings.PictureFolder));
    }
}

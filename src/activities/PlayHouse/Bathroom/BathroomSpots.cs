namespace Mobbi.PlayHouse;

/// <summary>Spots in the bathroom that characters can use, such as the sink and the bathtub.</summary>
sealed record BathroomSpots(BathroomSink Sink, BathroomToilet Toilet, BathroomStool Stool, BathroomBathtub Bathtub, BathroomRug Rug)
{
    public BathroomSpot[] List() => [Sink, Toilet, Stool, Bathtub, Rug];
}

namespace Mobbi.PlayHouse;

/// <summary>The five places of the bathroom where a figure stands, sits or lies.</summary>
sealed record BathroomSpots(BathroomSink Sink, BathroomToilet Toilet, BathroomStool Stool, BathroomBathtub Bathtub, BathroomRug Rug)
{
    public BathroomSpot[] List() => [Sink, Toilet, Stool, Bathtub, Rug];
}

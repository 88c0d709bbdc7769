namespace Mobbi.TrainSetGo;

/// <summary>Which country each stretch of the line leads through, and who says what stands there.</summary>
static class Atlas
{
    static readonly (Region Region, Action<Plot> Fill)[] stretches =
    [
        (Meadows.Green, Meadows.Pasture), (Meadows.Blossoming, Meadows.Orchard), (Village.Region, Village.Cottages),
        (Village.Region, Village.BuildingSite), (Village.Region, Village.AroundTheYard), (Farm.Region, Farm.Yard),
        (Farm.Region, Farm.Gardens), (Farm.Region, Farm.Crossing),

        (Fields.Golden, Fields.Harvest), (Fields.Golden, Fields.Sunflowers), (Fields.Flowering, Fields.Tulips),
        (Village.Region, Village.Market), (Village.Region, Village.AroundTheStop), (Park.Region, Park.Playground),
        (Forest.Region, Forest.Thicket), (Forest.Autumn, Forest.Camp),

        (Mountains.Foothills, Mountains.AroundTheTunnel), (Mountains.Snowy, Mountains.Pass), (Mountains.Foothills, Mountains.Lake),
        (Town.Region, Town.HighStreet), (Town.Region, Town.AroundTheStation), (Town.Region, Town.Outskirts),
        (Coast.Region, Coast.Beach), (Coast.Region, Coast.Lighthouse),

        (Meadows.Green, Meadows.Crossing), (MudCountry.Region, MudCountry.PigFarm), (MudCountry.Region, MudCountry.Puddles),
        (MudCountry.Region, MudCountry.Diggings), (Downs.Region, Downs.AroundTheWash), (Downs.Region, Downs.WindFarm),
        (Funfair.Region, Funfair.Rides), (Meadows.Green, Meadows.Ponies),
    ];

    public static Region RegionOf(int stretch) => stretches[Railway.Round(stretch)].Region;

    public static void Fill(Plot plot) => stretches[plot.Stretch].Fill(plot);

    /// <summary>The regions around a place, and how far the first has given way to the second near their border.</summary>
    public static (Region From, Region To, float Share) Around(float x)
    {
        const float Melting = 28;
        int next = (int)MathF.Round(x / Railway.Stretch);
        float share = Math.Clamp((x - next * Railway.Stretch) / Melting + .5f, 0, 1);
        return (RegionOf(next - 1), RegionOf(next), share * share * (3 - 2 * share));
    }
}

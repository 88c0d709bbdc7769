namespace Mobbi.ConstructionSite;

/// <summary>Colours and parts that the machines of all places share.</summary>
static class SiteModels
{
    public static readonly Colour Steel = new(0xB4BCD0), Rubber = new(0x3A4166);

    public static Toy Still(string name, Action<MeshBuilder> draw) => new() { Name = name, Model = Model.Of(draw) };
}

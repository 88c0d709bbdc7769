namespace Mobbi.AnimalNurturing;

/// <summary>UI textures for the pet's house: hearts, room icons and pet faces.</summary>
static class ScreenArt
{
    const string HeartPath = "M50 88 C-8 52 4 12 29 12 C41 12 48 20 50 27 C52 20 59 12 71 12 C96 12 108 52 50 88Z";

    public static Texture Heart { get; } = Draw($"""
        <path d='{HeartPath}' fill='#e8344c' stroke='#fffaf0' stroke-width='7' stroke-linejoin='round'/>
        <path d='M20 36 Q22 24 33 23' fill='none' stroke='#ff9aa8' stroke-width='7' stroke-linecap='round'/>
        """);

    /// <summary>Texture of an empty heart slot.</summary>
    public static Texture EmptyHeartSlot { get; } = Draw(
        $"<path d='{HeartPath}' fill='#7a4a52' fill-opacity='.22' stroke='#fffaf0' stroke-opacity='.75' stroke-width='5'/>");

    static readonly Texture[] icons =
    [
        CreateIcon(Toy.Pot()),
        CreateIcon(Toy.Bed(Palette.Ocean, Palette.Sky)),
        CreateIcon(Toy.Bath(Palette.Milk)),
    ];

    static readonly Texture[] faces = [.. Enum.GetValues<PetType>().Select(CreateFace)];

    public static Texture GetIcon(RoomState room) => icons[(int)room];

    public static Texture GetFace(PetType pet) => faces[(int)pet];

    static Texture CreateIcon(IPrefab toy) => new Portrait(toy) { OutlineWidth = 5 }.CreateTexture();

    static Texture CreateFace(PetType pet) =>
        new Portrait(AnimalNurturingSet.CreatePet(pet)) { CloseUpJoint = Joint.Head, Yaw = 180, Pitch = 0 }.CreateTexture();

    static Texture Draw(string shapes) =>
        Texture.FromSvg($"<svg xmlns='http://www.w3.org/2000/svg' viewBox='0 0 100 100'>{shapes}</svg>", width: 192, height: 192);
}

namespace Mobbi.FeelingGood;

/// <summary>Somebody beside the stage.</summary>
public sealed class Tottle_FG : SkittishTottle;

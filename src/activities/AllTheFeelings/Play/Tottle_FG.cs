namespace Mobbi.FeelingGood;

/// <summary>Small figure beside the stage, which celebrates with the giant figure.</summary>
public sealed class Tottle_FG : SkittishTottle;

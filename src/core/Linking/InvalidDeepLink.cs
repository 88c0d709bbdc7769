namespace Quillmark.Linking;

/// <summary>Placeholder for an unknown deep link command. Executing it only logs an error.</summary>
public sealed class InvalidDeepLink : DeepLink
{
    public override void Execute() => Log.Error("Invalid Deep Link - check logs for more details");
}

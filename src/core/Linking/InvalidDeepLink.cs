namespace Quillmark.Linking;

/// <summary>Deep link with an unknown command. Executing it only logs an error.</summary>
public sealed class InvalidDeepLink : DeepLink
{
    public override void Execute() => Log.Error("Invalid Deep Link - check logs for more details");
}

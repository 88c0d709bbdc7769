namespace Quillmark.Linking;

/// <summary>Stands for a link that nobody understands.</summary>
public sealed class InvalidDeepLink : DeepLink
{
    public override void Execute() => Log.Error("Invalid Deep Link - check logs for more details");
}

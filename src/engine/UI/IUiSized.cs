namespace Toybox;

/// <summary>Component that tells how large its <see cref="UiRect"/> should be for its content.</summary>
public interface IUiSized
{
    float PreferredWidth { get; }

    float PreferredHeightAt(float width);
}

namespace Toybox;

/// <summary>Component that calculates the preferred size of its <see cref="UiRect"/> from its content.</summary>
public interface IUiSized
{
    float PreferredWidth { get; }

    float PreferredHeightAt(float width);
}

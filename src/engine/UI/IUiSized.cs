namespace Toybox;

/// <summary>Knows how much room its rectangle needs.</summary>
public interface IUiSized
{
    float PreferredWidth { get; }

    float PreferredHeightAt(float width);
}

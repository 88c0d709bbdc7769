namespace Toybox;

/// <summary>UI component with a preferred size that depends on its content, such as a text.</summary>
public interface IUiSized
{
    float PreferredWidth { get; }

    float PreferredHeightAt(float width);
}

namespace Quillmark.Inputs;

public interface IHardwareButtonListener
{
    void BackButton();
}

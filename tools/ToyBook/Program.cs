// Generates the toy catalogue docs/toys.md with a picture of each toy, and docs/shared.md. Run it from the root of the repository.
// The argument "shared" generates only docs/shared.md, and "text" keeps the existing pictures.
using Toybox.ToyBook;

SharedComponentsPage.WritePage();
if (args is ["shared"]) return;

using var pictures = new ToyPictures(keepsExisting: args is ["text"]);
new ToyCataloguePage(pictures).Write();

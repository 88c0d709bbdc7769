layout(location = 0) in vec3 position;
layout(location = 1) in vec2 vertexUv;        // from the upper left
layout(location = 2) in vec4 vertexColour;    // sRGB, straight alpha
layout(location = 3) in vec4 vertexShading;   // half the saturation, whether it is shaded like a tube

uniform mat4 view;

out vec2 uv;
out vec4 colour;
flat out vec2 shading;

void main()
{
    uv = vertexUv;
    colour = vertexColour;
    shading = vertexShading.xy;
    gl_Position = view * vec4(position, 1);
}

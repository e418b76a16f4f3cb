// For pictures without effects, which are most of all pixels.
uniform sampler2D pages[PAGES];

in vec2 uv;
in vec4 tint;
flat in vec4 effect;
out vec4 color;

void main()
{
    color = texture(pages[0], uv) * vec4(tint.rgb, 1.0 - effect.z) * tint.a;
}

// Colours are multiplied by alpha throughout, so light that only adds is simply colour without alpha.
uniform sampler2D letters;
uniform sampler2D pages[PAGES];
uniform float spread;

in vec2 uv;
in vec2 place;
in vec2 inPart;
in vec4 tint;
flat in vec4 addition;
flat in vec4 effect;
flat in vec4 window;
flat in vec3 kind;
flat in vec2 amount;
out vec4 color;

// How many texels one pixel covers, as a power of two. Smaller copies of a page than half size would mix neighbours.
float detail(vec2 texels, vec2 dx, vec2 dy)
{
    dx *= texels;
    dy *= texels;
    return 0.5 * log2(max(dot(dx, dx), dot(dy, dy)) + 1e-8);
}

vec4 pick(sampler2D page, vec2 dx, vec2 dy)
{
    return textureLod(page, uv, clamp(detail(vec2(textureSize(page, 0)), dx, dy) - 0.25, 0.0, 1.25));
}

float edge(float inside, float width)
{
    return clamp(inside / max(width, 1e-5) + 0.5, 0.0, 1.0);
}

void main()
{
    vec2 dx = dFdx(uv), dy = dFdy(uv);
    vec2 partWidth = fwidth(inPart);
    int page = int(kind.x + 0.5), look = int(kind.y + 0.5), masked = int(kind.z + 0.5);

    if (masked != 0)
    {
        bool inside = place.x >= window.x && place.x <= window.z && place.y >= window.y && place.y <= window.w;
        if (inside != (masked == 1)) discard;
    }

    vec4 c;
    if (look == 4)
    {
        // The texture holds distances to the outline: 0.5 on it, more inside.
        float level = detail(vec2(textureSize(letters, 0)), dx, dy);
        float perPixel = exp2(level) / (2.0 * spread);
        float distance = textureLod(letters, uv, clamp(level - 0.5, 0.0, 2.0)).r - amount.x;
        float light = clamp(distance / max(amount.y, 1e-5), 0.0, 1.0);
        c = vec4(amount.y > 0.0 ? light * light : edge(distance, perPixel));
    }
    else if (look == 6)
    {
        c = vec4(clamp(min(inPart.x, 1.0 - inPart.x) / max(partWidth.x, 1e-5), 0.0, 1.0));
    }
    else
    {
PICK
        if (look == 1) c *= edge(amount.x - inPart.x, partWidth.x);
        else if (look == 2) c *= edge(amount.x - inPart.y, partWidth.y);
        else if (look == 3)
        {
            vec2 from = inPart - 0.5;
            float turn = fract(atan(from.x, from.y) / 6.2831853 + 1.0);
            float width = length(partWidth) / (6.2831853 * max(length(from), 0.01));
            c *= edge(amount.x - turn, width);
        }
    }

    c *= vec4(tint.rgb, 1.0) * tint.a;
    c.rgb = mix(c.rgb, vec3(dot(c.rgb, vec3(0.299, 0.587, 0.114))), effect.x);
    c.rgb += addition.rgb * (addition.a * c.a);

    // Shadows and outlines stay dark, so that a machine under steady fire keeps its shape; only a full flash is all white.
    float lit = smoothstep(0.1, 0.5, max(c.r, max(c.g, c.b)) / max(c.a, 0.01));
    c.rgb = mix(c.rgb, vec3(c.a), effect.y * mix(0.8 * lit, 1.0, effect.y * effect.y));
    if (effect.w > 0.0)
    {
        float away = (inPart.x * 0.75 + (1.0 - inPart.y) * 0.25 - mix(-0.15, 1.15, effect.w)) / 0.09;
        c.rgb = mix(c.rgb, vec3(c.a), 0.65 * lit * exp(-away * away));
    }
    c.a *= 1.0 - effect.z;
    color = c;
}

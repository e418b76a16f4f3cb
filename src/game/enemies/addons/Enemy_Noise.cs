using Quorvane.Core;

namespace Quorvane.Enemies;

/// <summary>Is heard when it comes into the picture, and from time to time afterwards.</summary>
public sealed class Enemy_Noise : Component
{
    public AllClipName[] sounds = [];

    /// <summary>In how many of a hundred appearances it is heard.</summary>
    public int percentage = 100;

    /// <summary>Whether it goes on, with pauses of that many seconds.</summary>
    public bool loop;
    public Vector2 timeLoop;
    public Vector2 screenSize = new(10.8f, 22);

    Voice? source;
    AllClipName playing;
    float nextSound;
    bool action;

    public override void OnEnable()
    {
        action = Chance.Range(0, 100) > percentage;
        nextSound = float.MaxValue;
    }

    public override void OnDisable() => Stop();

    public override void OnLate()
    {
        if (!action && IsInPicture())
        {
            action = true;
            Play();
        }
        else if (loop && nextSound < float.MaxValue && Time.Reached(nextSound))
        {
            Stop();
            Play();
        }
    }

    void Play()
    {
        playing = sounds[Chance.Range(0, sounds.Length)];
        source = AudioManager.PlayOneShot(playing);
        nextSound = Time.Now + Chance.Range(timeLoop.X, timeLoop.Y);
    }

    void Stop()
    {
        if (AudioManager.Stop(source, playing))
            AudioManager.FreeOneSoundStatic(playing);
        source = null;
    }

    bool IsInPicture() => MathF.Abs(Position.X) <= screenSize.X / 2 && MathF.Abs(Position.Y) <= screenSize.Y / 2;
}

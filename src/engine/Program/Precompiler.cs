using System.Linq;
using System.Reflection;
using System.Runtime.CompilerServices;
using System.Threading;
using System.Threading.Tasks;

namespace Quorvane.Engine;

/// <summary>
/// Compiles the game's methods beside the first screens, since the runtime would otherwise do it at their first call, in the middle of a frame.
/// </summary>
public static class Precompiler
{
    const BindingFlags Declared = BindingFlags.Public | BindingFlags.NonPublic | BindingFlags.Instance | BindingFlags.Static | BindingFlags.DeclaredOnly;

    static Lazy<Type[]>? types;
    static Thread? worker;
    static int taken;

    public static void Start(Assembly game)
    {
        types = new(() => [.. typeof(Precompiler).Assembly.GetTypes().Concat(game.GetTypes()).Where(type => !type.ContainsGenericParameters)]);
        worker = new Thread(Work) { IsBackground = true, Name = nameof(Precompiler) };
        worker.Start();
    }

    /// <summary>Helps with what is left, and returns when all is compiled; at once where nobody has started it.</summary>
    public static void Finish()
    {
        if (worker is not { IsAlive: true })
            return;
        Parallel.For(0, Math.Min(Environment.ProcessorCount, 3), _ => Work());
        worker.Join();
    }

    static void Work()
    {
        for (int next; (next = Interlocked.Increment(ref taken)) <= types!.Value.Length;)
        {
            var type = types.Value[next - 1];
            foreach (var method in type.GetMethods(Declared).Concat<MethodBase>(type.GetConstructors(Declared)))
                if (!method.ContainsGenericParameters && method.GetMethodBody() != null)
                    RuntimeHelpers.PrepareMethod(method.MethodHandle);
        }
    }
}

namespace Pemko.Game.Characters.Lent;

/// <summary>Pemko on a board that borrowed him. Disposed, he is back with his host.</summary>
public sealed class Loan : IDisposable
{
    readonly MainScreen_Pemko host;
    readonly IDisposable? rest;

    internal Loan(MainScreen_Pemko host, SceneObject board, _PemkoState state, IDisposable? rest = null)
    {
        (this.host, this.rest) = (host, rest);
        Player = host._PemkoMain!.Object.Need<ManagePemkoParent>();
        Player._currentPemkoState = state;
        Rig.Object.SetParent(board, keepPlace: false);
    }

    public Skeleton Rig => host._PemkoMain!;

    /// <summary>What he can do on a board: come up, say something, go again.</summary>
    public ManagePemkoParent Player { get; }

    public void Dispose()
    {
        rest?.Dispose();
        host.StartRoutine(host.moveLionInside());
    }
}

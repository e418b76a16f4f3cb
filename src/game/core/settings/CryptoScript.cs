/*
 * Turns text into one self-contained Base64 string and back. Both directions meet in Cipher, which
 * derives the key from the phrase and the salt carried in front, so Decrypt needs nothing but the
 * string and the same phrase.
 */
using System.Security.Cryptography;
using System.Text;
using Org.BouncyCastle.Crypto;
using Org.BouncyCastle.Crypto.Engines;
using Org.BouncyCastle.Crypto.Modes;
using Org.BouncyCastle.Crypto.Paddings;
using Org.BouncyCastle.Crypto.Parameters;

namespace Quorvane.Core;

/// <summary>Texts under a pass phrase: Base64 of salt, vector and Rijndael cipher text, all in blocks of 256 bits.</summary>
public static class CryptoScript
{
    /// <summary>
    /// Block is 256 / 8 = 32 bytes and sizes salt, vector, key and cipher block alike; changing any
    /// of these numbers makes strings already stored unreadable.
    /// </summary>
    const int Keysize = 256, DerivationIterations = 1000, Block = Keysize / 8;

    public static string Encrypt(string plainText, string passPhrase)
    {
        var salt = RandomNumberGenerator.GetBytes(Block);
        var vector = RandomNumberGenerator.GetBytes(Block);
        return Convert.ToBase64String([.. salt, .. vector, .. Cipher(true, passPhrase, salt, vector, Encoding.UTF8.GetBytes(plainText))]);
    }

    /// <exception cref="FormatException">The text is no Base64.</exception>
    /// <exception cref="CryptographicException">The text is too short, damaged or under another phrase.</exception>
    public static string Decrypt(string cipherText, string passPhrase)
    {
        var bytes = Convert.FromBase64String(cipherText);
        // Padding adds at least one byte, so even an empty text fills a cipher block: 32 + 32 + 32
        // = 96 bytes is the minimum.
        if (bytes.Length < Block * 3)
            throw new CryptographicException("it is too short");
        return Encoding.UTF8.GetString(Cipher(false, passPhrase, bytes[..Block], bytes[Block..(Block * 2)], bytes[(Block * 2)..]));
    }

    static byte[] Cipher(bool encrypt, string passPhrase, byte[] salt, byte[] vector, byte[] input)
    {
        var key = Rfc2898DeriveBytes.Pbkdf2(Encoding.UTF8.GetBytes(passPhrase), salt, DerivationIterations, HashAlgorithmName.SHA1, Block);
        var cipher = new PaddedBufferedBlockCipher(new CbcBlockCipher(new RijndaelEngine(Keysize)), new Pkcs7Padding());
        cipher.Init(encrypt, new ParametersWithIV(new KeyParameter(key), vector));
        try
        {
            return cipher.DoFinal(input);
        }
        catch (CryptoException e)
        {
            // Rethrown as the platform's type because PlayerPreferences.Read catches that one to
            // set a damaged file aside.
            throw new CryptographicException("it can't be deciphered", e);
        }
    }
}

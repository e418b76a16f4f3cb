namespace Quorvane.Service;

/// <summary>Work that only one process may do at a time. The numbers are known to the database and must stay.</summary>
enum SharedLock : long { Schema = 746001, Seats = 746002, Calendar = 746003 }
